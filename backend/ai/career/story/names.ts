import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { monthNames } from '../text/dates.ts'
import { skillInEnglish } from '../text/skills-in-english.ts'
import { craftAt, deedAt, titleAt } from './known-titles.ts'
import { kindOf } from './lexicon.ts'
import { goesOn, isForeign, isProper, isSurelyNamed } from './name-words.ts'
import type { Found, Name } from './piece.ts'
import { timeAt } from './times.ts'
import { hidesBeing, isBeingAt, isBound, isFiniteVerb, own, phraseAt, stemOf, textOf, type Word } from './words.ts'
import { addressAt, employerAt, isPlaceAt, ownAt, shopAt } from './workplaces.ts'

/** No name goes on behind these. */
const ties = new Set(
  'range since until long age now next before in as also self was worked became moved am works have studied know with experience degree paper greeting same particle person home verb'.split(
    ' ',
  ),
)

/** «آموزش و پرورش», «کیف و کفش» */
const joined =
  /^(?:پرورش|ماسه|دارو|غلات|سیما|فاضلاب|کاغذ|کفش|فناوری|صنعت|شهرسازی|پنجره|معدن|ترابری|دستمزد|استخدام|نقل|توسعه|نگهداری|بهداشت|ققنوس|حرفه|لوازم|تجهیزات|بلوچستان)$/
/** «کافه چهل و هفت» */
const timeless = /^(?:بیست|سی|چهل|پنجاه|شصت|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه)$/
const numbered = /^(?:ایستگاه|کد|منطقه|ناحیه|شماره|شعبه|پایه|درجه|کلاس|فاز|بلوک|پلاک|مقطع|ترم)$/
const titled = /^(?:شهید|شهدای|امام|حضرت|دکتر|استاد|مهندس|مهندسین|حاج)$/
const grouped = /(?:ها|های|کودک|کودکان|بچه|نوجوان|نوجوانان)$/
export const happened =
  /^(?:خوابید|بست|بسته شد|سوخت|رفت|گرفت|گفت|اومد|آمد|موند|داد|زد|خورد|کشید|رسید|ترکید|چرخید|فروخت|کرد|شد|نداد|نشد|نکرد|نداشت|داشت|میداد|می‌داد|میخرید|می‌خرید|میکرد|می‌کرد)$/
/** «مدیر کل», «سرپرست شیفت» */
const ofTitle =
  /^(?:کل|کنار|شیفت|پای|پشت|لاین|گذرنامه|وظیفه|دورکار|دورکاری|پاره‌وقت|نیمه‌وقت|تمام‌وقت|پروژه‌ای|پیمانی|قراردادی|حضوری|کارآموزی|کارورزی|مشتری|همکار|نفره|روزمزد|ساعتی|افتخاری|امریه|سرباز)$/
const kin = /^(?:پدر|مادر|برادر|خواهر|شوهر|زن|پسر|دختر|دوست|رفیق|عموی|دایی|پسرخاله|دخترخاله|پسرعموی)$/
/** Their trade comes behind: «استادکار گچکار», «کمک آشپز». */
const helping =
  /^(?:استادکار|کمک|دستیار|شاگرد|وردست|کارآموز|مسئول دفتر|منشی|معاون|جانشین|قائم‌?مقام|نماینده|فروشنده|مدرس|مربی|سرپرست|کارگر)$/

/** What follows a title or the kind of a place, as far as it surely belongs to it. */
export function nameAt(words: readonly Word[], at: number, most: number, title?: string, isBehindRole = false): Name {
  let [end, joint] = [at, -1]
  const found = (isOpen = false, isEnded = false): Name => {
    // «نجار هستم و کابینت می‌سازم»
    if (isOpen && joint >= 0 && title !== undefined) [end, isOpen] = [joint, false]
    const last = words[end - 1]!
    const isName = givenNames.has(last?.text ?? '') || (isWritten(last?.text ?? '') && !isWritten(stemOf(last!.text)))
    const isBeing = end > at && !isOpen && hidesBeing(last) && !isName
    // «بیمارستان صارم», «شرکت فناپم»
    const mayBeName = title === undefined && isBeing && !isWritten(stemOf(last.text))
    if (mayBeName && words[end] && !words[end]!.mark) {
      const isTold = /^(?:was|worked|works|am)$/.test(phraseAt(words, end)?.kind ?? '')
      return { length: end - at, text: textOf(words.slice(at, end)), isOpen: !isTold }
    }
    const text = textOf(words.slice(at, end))
    return { length: end - at, text: isBeing ? stemOf(text) : text, isBeing, isOpen, isEnded }
  }
  while (end < words.length && end - at < most) {
    const next = words[end]!
    const previous = words[end - 1]!
    if (next.mark) return found()
    const isNumber = /^\d+$/.test(next.key)
    // «خبرگزاری مهر ۹۶ تا …»
    const time = title === undefined && end === at && monthNames.includes(next.text) ? undefined : timeAt(words, end)
    // «بیمارستان ۲۲ بهمن»
    const isDay = title === undefined && isNumber && monthNames.includes(words[end + 1]?.text ?? '')
    if (isDay) {
      end += 2
      continue
    }
    const isPart =
      ((isNumber || next.key === 'اول' || next.key === 'یک') && numbered.test(previous.text)) ||
      // «تعمیرگاه مجاز سایپا ۱۲۰۳», «شرکت نقش اول»
      (title === undefined &&
        end > at &&
        ((isNumber && !time && isNumberOfName(words, end)) || (next.key === 'اول' && !titleAt(words, end + 1))))
    // «بچه‌های ۴ ساله»
    const isAge = time?.kind === 'long' && time.isNow && grouped.test(previous.text)
    if (isPart || isAge) {
      end += isAge ? time.length : 1
      continue
    }
    if (time || isNumber) return found(!time)
    const phrase = phraseAt(words, end)
    // «مهد فرشته های کوچک»
    if (title === undefined && end > at && /^ها(?:ی|یی)?$/.test(next.text)) {
      end += next.text === 'ها' ? 1 : 2
      continue
    }
    if (phrase?.kind === 'and') {
      const after = words[end + 1]
      const isTied =
        after &&
        !after.mark &&
        (joined.test(after.text) ||
          timeless.test(previous.text) ||
          (title !== undefined && !(phraseAt(words, end + 1) || timeAt(words, end + 1))))
      // «شرکت لوازم خانگی و …»
      const isUnsure =
        title === undefined &&
        after &&
        !after.mark &&
        !isSurelyNamed(words.slice(at, end)) &&
        !phraseAt(words, end + 1) &&
        !timeAt(words, end + 1)
      if (!isTied) return found(isUnsure)
      joint = end
      end += 2
      continue
    }
    if (deedAt(words, end)) return found()
    // «کافه ژوان، انگلیسیم خوبه»
    const isLanguage = phrase?.kind === 'language' || kindOf(next.key.replace(/م$/, '')) === 'language'
    if (title === undefined && end > at && isLanguage) return found()
    if (title !== undefined && title !== 'X' && !helping.test(title) && shopAt(words, end)) return found()
    // «شرکت پدر همسرم»
    const isKins = kin.test(next.text) && own.test(words[end + 1]?.text ?? '')
    if (phrase?.kind === 'self' || /^(?:را|رو)$/.test(next.text) || own.test(next.text) || isKins) return found(true)
    // «لیفتراک هم می‌رانم»
    if (phrase?.kind === 'also') {
      const after = words[end + 1]

      return found(after !== undefined && isFiniteVerb(after))
    }
    if (title === undefined && end > at && addressAt(words, end)) return found()
    // «پاساژ علاءالدین مغازه دارم»
    if (title === undefined && end > at && phrase?.kind === 'place' && ownAt(words, end, phrase.length)?.done)
      return found()
    if (phrase && ties.has(phrase.kind) && next.key !== 'مهندسی') return found()
    // «پرستار بخش سی‌سی‌یو»
    const isInside =
      title === undefined
        ? next.key === 'شعبه' ||
          // «دفتر مهندسی طرح نو»
          (next.key === 'طرح' && words[end + 1] !== undefined && !phraseAt(words, end + 1)) ||
          // «دفتر معماری خط سبز»
          (phrase?.length === 1 && /^(?:گروه|کلاس|پایه|خط|واحد)$/.test(next.text)) ||
          // «آزمایشگاه کنترل کیفیت شرکت …»
          (phrase !== undefined && isPlaceAt(words, end + phrase.length)) ||
          // «شرکت بسته بندی مهرنوش»
          (end === at && phrase !== undefined && isNamedAt(words, end + phrase.length))
        : end === at
    if (phrase?.kind === 'unit' && !isInside && !/^(?:بخش|قسمت|واحد|خط)$/.test(previous?.text ?? '')) return found()
    // «استارتاپ کارنامه، فیگما»
    if (title === undefined && end > at && phrase?.kind === 'skill' && (!isWritten(next.text) || next.text === 'جاوا'))
      return found()
    // «سرپرست برق PLC و اینورتر …»
    const isTool =
      phrase?.kind === 'skill' &&
      (/^[a-z]/i.test(next.text) || title?.includes(' ') || /^(?:تدوینگر|گرافیست|حسابدار)$/.test(title ?? ''))
    // «برنامه‌نویس php ام»
    const isWholeTitle =
      phrase && phraseAt(words, end + phrase.length)?.kind === 'am' && !words[end + phrase.length]!.mark
    if (title !== undefined && title !== 'X' && isTool && !isWholeTitle) return found()
    if (title !== undefined && (employerAt(words, end) || next.key === 'دانشگاه')) return found()
    // «کارشناس تعمیرات نیروگاه», but «مدیر فروشگاه کفش ملی»
    if (title !== undefined && phrase?.kind === 'place') {
      if (nameAt(words, end + phrase.length, 2, undefined, true).length > 0) return found()
      end += phrase.length
      continue
    }
    if ((phrase?.kind === 'skill' || (end > at && craftKnownAt(words, end))) && isOwned(words, end)) return found()
    const isNamed =
      titled.test(previous.text) || (givenNames.has(next.text) && !(isBeingAt(words, end + 1) && titleAt(words, end)))
    // «کارخونه خوابید»
    if (!isNamed && (isFiniteVerb(next) || happened.test(next.text))) return found(true)
    const craft = craftAt(words, end)
    const role =
      isNamed ||
      title === 'X' ||
      (isBehindRole && end === at) ||
      (title !== undefined && helping.test(title) && end === at)
        ? undefined
        : (titleAt(words, end) ??
          (craft?.isBeing || title !== undefined || (craft && isBeingAt(words, end + craft.length))
            ? craft
            : undefined))
    // «مدرسه مسئول کتابخونه بودم», but «مطب دکتر …»
    const isOffice =
      end === at &&
      role !== undefined &&
      next.text !== 'خدماتی' &&
      (held.test(next.text) ||
        isBeingAt(words, end + role.length) ||
        (isBeingAt(words, end + role.length + 1) && !titleAt(words, end + role.length)))
    if (role && (title !== undefined || end > at || role.isBeing || isOffice)) return found()
    if (title !== undefined && isForeign(next.text) && !ofTitle.test(next.text)) return found()
    const rest = title === undefined ? goesOn(words, at, end) : 'on'
    if (rest !== 'on') return found(rest === 'unsure', rest === 'ended')
    end += 1
    if (hidesBeing(next)) return found()
  }
  const next = words[end]
  const isBorder = next && (timeAt(words, end) || (phraseAt(words, end) && next.key !== 'مهندسی'))
  return found(next !== undefined && !next.mark && !isBorder)
}

/** «دفتر پیشخوان ۷۲ از …»; «کارگاه ما ۲۰ نفر بود» */
const isNumberOfName = (words: readonly Word[], at: number): boolean => {
  const next = words[at + 1]
  return (
    words[at]!.key.length > 2 || !next || next.mark !== '' || Boolean(timeAt(words, at + 1) ?? titleAt(words, at + 1))
  )
}

const isNamedAt = (words: readonly Word[], at: number): boolean =>
  words[at] !== undefined && !words[at].mark && !isFiniteVerb(words[at]) && !phraseAt(words, at) && isProper(words[at])

const held = /^(?:کارگر|کارمند|مسئول|مدیر|سرپرست|نگهبان|منشی|راننده|کارشناس)$/

/** «… فتوشاپ و ایلوستریتور بلدم» */
function isOwned(words: readonly Word[], at: number): boolean {
  for (let next = at; next < words.length && next < at + 12; ) {
    const phrase = phraseAt(words, next)
    if (
      phrase?.kind === 'know' ||
      (phrase?.kind === 'works' && next > at + 1 && words[at - 1]) ||
      (phrase?.kind === 'also' && words[next + 1])
    )
      return true
    if (phrase && !/^(?:skill|and|also|level|language)$/.test(phrase.kind)) return false
    next += phrase?.length ?? craftKnownAt(words, next)?.length ?? 1
  }
  return false
}

export function craftKnownAt(words: readonly Word[], at: number): Found | undefined {
  for (let length = 4; length > 0; length -= 1) {
    const text = textOf(words.slice(at, at + length))
    if (isBound(words, at, at + length) && skillInEnglish(text)) return { kind: 'skill', text, length, isCraft: true }
  }
  return undefined
}
