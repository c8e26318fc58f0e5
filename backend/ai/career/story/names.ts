import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { isAdjective, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isCraftsman } from '../text/crafts.ts'
import { monthNames } from '../text/dates.ts'
import { isHome } from '../text/read-parts.ts'
import { skillInEnglish, studyInEnglish } from '../text/skills-in-english.ts'
import { mayHideVerb } from '../text/spoken-being.ts'
import { isEmployer, kindOf } from './lexicon.ts'
import { goesOn, isForeign, isKnownName, isProper, isSurelyNamed, isWorkWord } from './name-words.ts'
import type { Piece } from './piece.ts'
import { timeAt } from './times.ts'
import { isKnownTitle, noTitle } from './titles.ts'
import { isFiniteVerb, keyOf, phraseAt, textOf, type Word, written } from './words.ts'

export type Found = Omit<Piece, 'told' | 'from' | 'to' | 'mark'> & { length: number }
type Name = Pick<Found, 'length' | 'text' | 'isBeing' | 'isOpen' | 'isEnded'>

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
const own =
  /^(?:خودم|داداشم|برادرم|پدرم|بابام|مادرم|عموم|داییم|دوستم|رفیقم|شوهرم|همسرم|خانمم|پسرم|دخترم|بچه‌?م|خواهرم|دامادم|داماد|رفیقام)$/
const happened =
  /^(?:خوابید|بست|بسته شد|سوخت|رفت|گرفت|گفت|اومد|آمد|موند|داد|زد|خورد|کشید|رسید|ترکید|چرخید|فروخت|کرد|شد|نداد|نشد|نکرد|نداشت|داشت|میداد|می‌داد|میخرید|می‌خرید|میکرد|می‌کرد)$/
/** «مدیر کل», «سرپرست شیفت» */
const ofTitle =
  /^(?:کل|کنار|شیفت|پای|پشت|لاین|گذرنامه|وظیفه|دورکار|دورکاری|پاره‌وقت|نیمه‌وقت|تمام‌وقت|پروژه‌ای|پیمانی|قراردادی|حضوری|کارآموزی|کارورزی|مشتری|همکار|نفره|روزمزد|ساعتی|افتخاری|امریه|سرباز)$/
const kin = /^(?:پدر|مادر|برادر|خواهر|شوهر|زن|پسر|دختر|دوست|رفیق|عموی|دایی|پسرخاله|دخترخاله|پسرعموی)$/
const together = /^(?:افزا|اندیش|اندیشان|آوا|گام|راه|سو|راز|یار|سفر|پیمان)$/

export const isKin = (text: string): boolean => own.test(text)

/** Whether somebody says with the end of this word that they are it: «وکالتم». */
export const hidesBeing = (word: Word): boolean =>
  mayHideVerb(word.text) && !isFiniteVerb(word) && !own.test(word.text) && word.text !== 'باسلام'
export const stemOf = (text: string): string => text.replace(/(?:‌ا)?م$/, '')
export const isBound = (words: readonly Word[], from: number, to: number): boolean =>
  to <= words.length && !words.slice(from + 1, to).some(({ mark }) => mark)
/** «شکوفه ها»; «چاپ هامون» is a name. */
const called = (text: string): string =>
  text
    .replace(/ (?=ها(?:ی|یی)?(?: |$))/g, '‌')
    .replace(/(?<=(?:^| )(?:دختر|پسر|زن|مرد|بچه‌?گ))ونه(?= |$)/g, 'انه')
    .trim()
/** «نسخه پیچ» as «نسخه‌پیچ» */
export const spaced = (text: string): string => correctPersian(text, ['spacing']).output.trim()

/** Their trade comes behind: «استادکار گچکار», «کمک آشپز». */
const helping =
  /^(?:استادکار|کمک|دستیار|شاگرد|وردست|کارآموز|مسئول دفتر|منشی|معاون|جانشین|قائم‌?مقام|نماینده|فروشنده|مدرس|مربی|سرپرست|کارگر)$/

/** A title that is known as a whole: «کارشناس منابع انسانی». */
export function titleAt(words: readonly Word[], at: number): Name | undefined {
  if (kindOf(words[at]!.key) === 'city') return undefined
  for (let length = 6; length > 0; length -= 1) {
    if (!isBound(words, at, at + length)) continue
    const said = words.slice(at, at + length)
    const text = said.map((word) => written(word.text)).join(' ')
    if (text.endsWith('بازنشسته')) continue
    if (isKnownTitle(text)) return { length, text }
    // «مامای بیمارستان …»
    if (/[^ا]ای$|مامای$/.test(text) && isKnownTitle(text.slice(0, -1))) return { length, text: text.slice(0, -1) }
    // «راهنمای تورم» speaks of no inflation.
    const isHad = said.at(-1)!.key === 'دارم'
    if (stemOf(text) === text || isHad || (length === 1 && !hidesBeing(said[0]!))) continue
    // «پرستارم», «رانندم»
    const title = [stemOf(text), `${stemOf(text)}ه`].find(isKnownTitle)
    if (title && !isHome(title)) return { length, text: title.replace(/\S+$/, written), isBeing: true }
  }
  return undefined
}

/** «گچ‌کاری می‌کردم» tells a trade as well as «گچ‌کار بودم». */
function deedAt(words: readonly Word[], at: number): Found | undefined {
  for (const length of [2, 1]) {
    const verb = words[at + length]
    if (!verb || !isBound(words, at, at + length + 1) || !/^(?:می)?(?:کردم|کنم)$/.test(verb.key)) continue
    const said = words.slice(at, at + length).map((word) => written(word.text))
    const text = said
      .join(' ')
      .replace(/(?<=نانوا|بنا)یی$|ی$/, '')
      .replace(/گ$/, 'ه')
    if (text !== said.join(' ') && (isKnownTitle(text) || isCraftsman(text)))
      return {
        kind: 'role',
        text: spaced(text),
        length: length + 1,
        isBeing: true,
        done: verb.key.endsWith('کنم') ? 'works' : 'worked',
      }
  }
  return undefined
}

const endings = /^(?:کار|ساز|کوب|بند|باف|دوز|پز|کش|نویس|پیچ|بردار|چین|گیر|شور|آرا)م?$/
/** «گلیم‌باف» stands in no list. */
function craftAt(words: readonly Word[], at: number): Name | undefined {
  const { key } = words[at]!
  const text = written(words[at]!.text)
  const next = words[at + 1]
  // «آسفالت کار بودم»
  const isParted = next && !next.mark && endings.test(next.text) && !kindOf(key) && !noTitle.test(text)
  // «شرکت توس کارم پذیرش بود»
  const isBeing =
    isParted &&
    next.text.endsWith('م') &&
    (!words[at + 2] || words[at + 2]!.mark !== '' || isBorderAt(words, at + 2) || next.text !== 'کارم')
  if (isParted && (isBeing || isBeingAt(words, at + 2)))
    return { length: 2, text: `${text} ${stemOf(next.text)}`, isBeing }
  if (noTitle.test(text) || kindOf(key)) return undefined
  if (isCraftsman(text) || /..(?:‌|)کننده$/.test(text)) return { length: 1, text }
  return hidesBeing(words[at]!) && isCraftsman(stemOf(text))
    ? { length: 1, text: stemOf(text), isBeing: true }
    : undefined
}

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
    const mayBeName = title === undefined && isBeing && !isKnownName(stemOf(last.text))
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
    const isDay =
      title === undefined && isNumber && monthNames.includes(words[end + 1]?.text ?? '') && !timeAt(words, end + 1)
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
          (timeless.test(previous.text) && timeless.test(after.text)) ||
          (title !== undefined &&
            (titleAt(words, end + 1)?.length === 1 ||
              !(phraseAt(words, end + 1) || isFiniteVerb(after) || timeAt(words, end + 1)))))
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
    if (title === undefined && end > at && phrase?.kind === 'language') return found()
    if (stemOf(next.text) !== next.text && kindOf(next.key.replace(/م$/, '')) === 'language') return found()
    if (title !== undefined && title !== 'X' && !helping.test(title) && shopAt(words, end)) return found()
    if (
      title !== undefined &&
      title !== 'X' &&
      title !== 'کارشناس' &&
      phrase?.kind === 'degree' &&
      studyInEnglish(words[end + phrase.length]?.text ?? '')
    )
      return found()
    // «شرکت پدر همسرم»
    const isKins = kin.test(next.text) && own.test(words[end + 1]?.text ?? '')
    if (phrase?.kind === 'self' || /^(?:را|رو)$/.test(next.text) || own.test(next.text) || isKins) return found(true)
    // «شرکت رایان هم افزا»
    if (title === undefined && end > at && next.text === 'هم' && together.test(words[end + 1]?.text ?? '')) {
      end += 2
      continue
    }
    // «لیفتراک هم می‌رانم»
    if (phrase?.kind === 'also') {
      const after = words[end + 1]
      // «باشگاه ترکمن صحرا اسب هم تربیت می‌کنم»
      const isOther =
        title === undefined &&
        end > at + 1 &&
        !isSurelyNamed(words.slice(at, end)) &&
        !/^(?:was|worked|works|am)$/.test((after && phraseAt(words, end + 1)?.kind) ?? '')
      return found(after !== undefined && (isFiniteVerb(after) || isOther))
    }
    if (title === undefined && end > at && addressAt(words, end)) return found()
    // «پاساژ علاءالدین مغازه دارم»
    if (title === undefined && end > at && phrase?.kind === 'place' && ownAt(words, end, phrase.length)?.done)
      return found()
    // «مطب دکتر نیازی متخصص زنان»
    if (
      title === undefined &&
      (next.text === 'متخصص' || (next.text === 'چشم' && words[end + 1]?.text === 'پزشک')) &&
      words.slice(at, end).some(({ text }) => text === 'دکتر')
    ) {
      end += Math.max(titleAt(words, end)?.length ?? 2, 2)
      continue
    }
    // «شرکت لوازم خانگی تعمیرات با من بود»: where does the name end?
    if (phrase?.kind === 'verb' && /^(?:با|دست\S*|به)$/.test(next.text)) return found(end > at)
    // «تو مسجد قرآن درس میدم»
    const isTaught = title === undefined && /^(?:درس|تدریس|ترجمه)$/.test(next.text)
    if (isTaught && end > at && isWorkWord(previous.text) && words[at - 1]?.text !== 'هنرستان') return found(true)
    if (phrase && ties.has(phrase.kind) && next.key !== 'مهندسی') return found()
    // «پرستار بخش سی‌سی‌یو»
    const isInside =
      title === undefined
        ? next.key === 'شعبه' ||
          // «دفتر مهندسی طرح نو»
          (next.key === 'طرح' &&
            words[end + 1] !== undefined &&
            !phraseAt(words, end + 1) &&
            !timeAt(words, end + 1)) ||
          // «دفتر معماری خط سبز»
          (phrase?.length === 1 &&
            /^(?:گروه|کلاس|پایه|خط|واحد)$/.test(next.text) &&
            !words.slice(at, end).some(isProper)) ||
          // «آزمایشگاه کنترل کیفیت شرکت …»
          (phrase !== undefined && isPlaceAt(words, end + phrase.length)) ||
          // «شرکت بسته بندی مهرنوش»
          (end === at && phrase !== undefined && isNamedAt(words, end + phrase.length))
        : end === at
    if (phrase?.kind === 'unit' && !isInside && !/^(?:بخش|قسمت|واحد|خط)$/.test(previous?.text ?? '')) return found()
    // «استارتاپ کارنامه، فیگما»
    if (title === undefined && end > at && phrase?.kind === 'skill' && !isWritten(next.text)) return found()
    // «سرپرست برق PLC و اینورتر …»
    const isTool =
      phrase?.kind === 'skill' &&
      (/^[a-z]/i.test(next.text) ||
        end > at ||
        title?.includes(' ') ||
        /^(?:تدوینگر|گرافیست|حسابدار)$/.test(title ?? ''))
    if (title !== undefined && title !== 'X' && isTool) return found()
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
      !titled.test(next.text) &&
      next.text !== 'خدماتی' &&
      (isHeldAt(words, end) || held.test(next.text))
    if (role && (title !== undefined || end > at || role.isBeing || isOffice)) return found()
    if (title !== undefined && isForeign(next.text) && (title === '' || title === 'X' || !ofTitle.test(next.text)))
      return found()
    const rest = title === undefined ? goesOn(words, at, end) : 'on'
    if (rest !== 'on') return found(rest === 'unsure', rest === 'ended')
    end += 1
    if (hidesBeing(next) && !givenNames.has(next.text)) return found()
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

const streets = /^(?:خیابون|خیابان|میدون|میدان|بلوار|کوچه|چهارراه|سه‌راه|سه راه|شهرک|جاده|محله|کوی|اتوبان)$/
export const isAddress = (text: string): boolean => streets.test(text.split(' ')[0]!)
/** «خیابون مولوی», «شهرک صنعتی عباس آباد» */
export function addressAt(words: readonly Word[], at: number): Found | undefined {
  const isFree = (place: number) =>
    words[place] !== undefined &&
    !words[place].mark &&
    !/\d/.test(words[place].key) &&
    !phraseAt(words, place) &&
    !isFiniteVerb(words[place])
  if (!streets.test(words[at]!.text) || !isFree(at + 1) || timeAt(words, at + 1)) return undefined
  let end = at + 2
  while (isFree(end) && end < at + 5 && (isProper(words[end]!) || goesBefore.test(words[end - 1]!.text))) end += 1
  const text = [written(words[at]!.text), ...words.slice(at + 1, end).map((word) => word.text)].join(' ')
  return { kind: 'city', text: spaced(text), length: end - at }
}
const goesBefore = /^(?:صنعتی|شهید|امام|امین|دکتر|آیت|الله|ولی|عباس|سعادت|یافت)$/

const isPlaceAt = (words: readonly Word[], at: number): boolean =>
  words[at] !== undefined && !words[at].mark && phraseAt(words, at)?.kind === 'place'

const isBorderAt = (words: readonly Word[], at: number): boolean =>
  timeAt(words, at) !== undefined || !/^(?:unit|skill|role|place|undefined)$/.test(`${phraseAt(words, at)?.kind}`)

const isNamedAt = (words: readonly Word[], at: number): boolean =>
  words[at] !== undefined && !words[at].mark && !isFiniteVerb(words[at]) && !phraseAt(words, at) && isProper(words[at])

const isBeingAt = (words: readonly Word[], at: number): boolean =>
  words[at] !== undefined && !words[at].mark && /^(?:was|am|became)$/.test(phraseAt(words, at)?.kind ?? '')

const held = /^(?:کارگر|کارمند|مسئول|مدیر|سرپرست|نگهبان|منشی|راننده|کارشناس)$/
/** «مسئول کتابخانه بودم» */
function isHeldAt(words: readonly Word[], at: number): boolean {
  const office = roleAt(words, at)
  const end = at + (office?.length ?? 0)
  return office !== undefined && !office.isOpen && (!words[end] || words[end]!.mark !== '' || isBeingAt(words, end))
}

/** «… فتوشاپ و ایلوستریتور بلدم» */
function isOwned(words: readonly Word[], at: number): boolean {
  for (let next = at; next < words.length && next < at + 12; ) {
    const phrase = phraseAt(words, next)
    if (
      phrase?.kind === 'know' ||
      (phrase?.kind === 'works' && next > at + 1 && words[at - 1]) ||
      (phrase?.kind === 'also' && words[next + 1] && isFiniteVerb(words[next + 1]!))
    )
      return true
    if (phrase && !/^(?:skill|and|also|level|language)$/.test(phrase.kind)) return false
    next += phrase?.length ?? craftKnownAt(words, next)?.length ?? 1
  }
  return false
}

/** «سرپرست کارگاه», «مدیر دفتر» are titles as they stand; «مدیر فروشگاه موبایل سیتی» has an employer. */
const ownKinds =
  /^مهندس صنایع$|^(?:سرپرست|مدیر|مسئول|رئیس|معاون|منشی|راننده) (?:پروژه|کارگاه|دفتر|انبار|شعبه|سالن|آژانس|سرویس)$/

export function roleAt(words: readonly Word[], at: number): Found | undefined {
  const deed = deedAt(words, at)
  if (deed) return deed
  const title = titleAt(words, at) ?? craftAt(words, at)
  if (!title) return undefined
  const { length, text } = title
  if (title.isBeing) return { ...title, kind: 'role', text: spaced(text) }
  // «کارشناس فروش بیمه ایران»
  const isTorn = length > 1 && (employerAt(words, at + length - 1)?.length ?? 0) > 1
  if (isTorn) return { kind: 'role', text: text.replace(/ \S+$/, ''), length: length - 1 }
  // «مدیر سالن رویال»
  const hall = words[at + length]
  const isNamedHall =
    text.endsWith(' سالن') && hall && !hall.mark && !phraseAt(words, at + length) && !timeAt(words, at + length)
  const isPlace =
    length > 1 &&
    kindOf(words[at + length - 1]!.key) === 'place' &&
    (!ownKinds.test(text) || isNamedHall) &&
    !(words[at + length] && phraseAt(words, at + length)?.kind === 'place' && words[at + length]!.key !== 'صنایع')
  // «کارمند بانک ملت»
  if (isPlace && nameAt(words, at + length, 6, undefined, true).length > 0)
    return { kind: 'role', text: text.replace(/ \S+$/, ''), length: length - 1 }
  // «معمار ارشد معماری از …»
  const isFrom = (place: number) => words[place]?.key === 'از' && /دانشگاه|علوم/.test(words[place + 1]?.key ?? '')
  const isGraduate =
    isFrom(at + length) ||
    (words[at + length + 1]?.key === 'از' && studyInEnglish(words[at + length]!.text) !== undefined)
  if (length > 1 && text.endsWith(' ارشد') && text !== 'کارشناس ارشد' && isGraduate)
    return { kind: 'role', text: text.replace(/ \S+$/, ''), length: length - 1 }
  const more = nameAt(words, at + length, words[at + length]?.text === 'بخش' ? 5 : 3, text)
  if (noTitle.test(`${text} ${more.text}`)) return undefined
  // «پرستار بازنشسته بیمارستان …»
  const retired = at + length + more.length
  const beyond = words[retired + 1]
  const isEnded =
    beyond?.mark !== '' ||
    beyond.text === 'شده' ||
    timeAt(words, retired + 1) ||
    employerAt(words, retired + 1) ||
    isPlaceAt(words, retired + 1)
  const isRetired =
    words[retired]?.text === 'بازنشسته' && !words[retired]!.mark && phraseAt(words, retired)?.length === 1
  if (isRetired && isEnded && !more.isBeing && !more.isOpen)
    return {
      ...more,
      kind: 'role',
      text: `${spaced(`${text} ${more.text}`).replace(/ا$/, '$&ی')} بازنشسته`,
      length: length + more.length + 1,
    }
  // «معلم زبان کردی و ادبیات سقز»
  const [last, after] = [words[at + length + more.length - 1]!, words[at + length + more.length]]
  if (
    more.length > 1 &&
    isHome(last.text) &&
    kindOf(last.key) !== 'language' &&
    // «فروش سیمان تهران»
    !isSurelyNamed([words[at + length + more.length - 2]!]) &&
    kindOf(words[at + length + more.length - 2]!.key) !== 'place' &&
    after &&
    timeAt(words, at + length + more.length)
  )
    Object.assign(more, { length: more.length - 1, text: more.text.replace(/ \S+$/, '') })
  // «راهنمای زائر»
  const said = textOf(words.slice(at, at + length))
  const whole = more.length > 0 && said === `${text}ی` ? said : text
  return {
    ...more,
    kind: 'role',
    text: spaced(`${whole} ${more.text.split(' ').map(written).join(' ')}`),
    length: length + more.length,
  }
}

const shop =
  /^(?!لباس|ظرف|پیاده|شبیه|آماده|بهینه|ذخیره|خصوصی)\S{2,}(?:فروشی|شویی|سازی|تراشی)$|^(?:عکاسی|آهنگری|نجاری|مکانیکی|خیاطی|صافکاری|پخش|چاپ|لبنیات)$/

const trades = /^(?:فروشی|شویی|سازی|تراشی|بافی|پزی|ریسی)$/
/** «قطعه‌سازی نوآور», «میوه فروشی اصغر آقا»: a trade with a name behind it. */
function shopAt(words: readonly Word[], at: number): number | undefined {
  const [first, second] = [words[at]!, words[at + 1]]
  const isParted = second && !second.mark && trades.test(second.text) && shop.test(`${first.text}سازی`)
  const length = isParted ? 2 : 1
  if (!isParted && !shop.test(first.text)) return undefined
  const next = words[at + length]
  const isNamed =
    next && !next.mark && !phraseAt(words, at + length) && !timeAt(words, at + length) && !isFiniteVerb(next)
  return isNamed && !(isParted && kindOf(first.key)) ? length : undefined
}

function employerAt(words: readonly Word[], at: number): Found | undefined {
  for (let length = 4; length > 0; length -= 1) {
    if (!isBound(words, at, at + length)) continue
    const said = words.slice(at, at + length)
    const isBeing = !isEmployer(keyOf(said)) && isEmployer(keyOf(said).replace(/م$/, ''))
    if (!isBeing && !isEmployer(keyOf(said))) continue
    const text = textOf(said)
    const isBranch = !isBeing && /^(?:شعبه|کد|نمایندگی|منطقه|ناحیه)$/.test(words[at + length]?.text ?? '')
    const more = isBranch ? nameAt(words, at + length, 3) : undefined
    return {
      kind: 'place',
      text: spaced(isBeing ? stemOf(text) : text) + (more ? ` ${called(more.text)}` : ''),
      length: length + (more?.length ?? 0),
      isBeing,
    }
  }
  return undefined
}

/** «سالن خودم», «مغازه داشتم» */
function ownAt(words: readonly Word[], at: number, length: number): Found | undefined {
  const isFree = (place: number) => words[place] !== undefined && !words[place]!.mark
  let end = at + length
  // «کارگاه کوچیک دارم»
  if (isFree(end) && /^(?:کوچیکی?|کوچکی?|بزرگی?|خوبی|اجاره‌ای)$/.test(words[end]!.text)) end += 1
  if (words[end]?.text === 'اجاره' && words[end + 1]?.text === 'ای') end += 2
  const begin = end
  while (isFree(end) && /^(?:شخصی|خودم|خودمو|خودم‌و|خودمه|خودمان|خودمون)$/.test(words[end]!.text)) end += 1
  const isOwn = end > begin
  const verb = isFree(end) && /^(?:رو|را)$/.test(words[end]!.text) ? end + 1 : end
  const done = isFree(verb) ? { دارم: 'works' as const, داشتم: 'worked' as const }[words[verb]!.key] : undefined
  if (!isOwn && !done) return undefined
  const kind = spaced(
    words
      .slice(at, at + length)
      .map((word) => written(word.text))
      .join(' '),
  )
  return {
    kind: 'place',
    text: `${kind} شخصی`,
    length: (done ? verb + 1 : end) - at,
    isBeing: done !== undefined,
    done,
  }
}

export function placeAt(words: readonly Word[], at: number, last?: Piece): Found | undefined {
  const employer = employerAt(words, at)
  if (employer) return employer
  // «گروه گلرنگ», «سرویس دبستان هدایت»
  const part = /^(?:گروه|سرویس)$/.test(words[at]!.text) && words[at + 1] && !words[at + 1]!.mark
  const whole = part ? (employerAt(words, at + 1) ?? (isPlaceAt(words, at + 1) && placeAt(words, at + 1))) : undefined
  if (whole && (whole.length > 1 || isEmployer(words[at + 1]!.key)))
    return { ...whole, text: `${words[at]!.text} ${whole.text}`, length: 1 + whole.length }
  const phrase = phraseAt(words, at)
  // «در دیجی‌نما مدیر محصول هستم»: a word that is none can only be a name.
  if (
    /^(?:in|range|long)$/.test(last?.kind ?? '') &&
    !phrase &&
    !isWritten(written(words[at]!.text)) &&
    !isHome(words[at]!.text) &&
    !titleAt(words, at)
  ) {
    const name = nameAt(words, at, 3)
    const next = words[at + name.length]
    const kind = next && !next.mark ? (phraseAt(words, at + name.length)?.kind ?? '') : ''
    const isTimed = next === undefined || next.mark !== '' || /^(?:now|next|before)$/.test(kind)
    const isEnded =
      last?.kind === 'in'
        ? next &&
          !next.mark &&
          (titleAt(words, at + name.length) ||
            timeAt(words, at + name.length) ||
            /^(?:was|worked|works|as)$/.test(kind))
        : // «از ۸۷ تا ۹۴ مشانیر از ۹۴ …»
          name.length === 1 &&
          /..[^یم]$/.test(name.text) &&
          !name.isBeing &&
          !last?.time?.isNow &&
          (isTimed || timeAt(words, at + 1))
    if (name.length > 0 && !name.isOpen && isEnded) return { ...name, kind: 'place', text: called(name.text) }
  }
  const isShop = phrase?.kind !== 'place'
  // «آهنگری دارم»
  const trade = isShop && shop.test(words[at]!.text) ? ownAt(words, at, 1) : undefined
  if (trade) return trade
  const length = isShop ? (!phrase || phrase.kind === 'skill' ? shopAt(words, at) : undefined) : phrase.length
  if (!length) return undefined
  const owned = isShop ? undefined : ownAt(words, at, length)
  if (owned) return owned
  // «پروژه‌های زیادی»
  if (/^(?:ها|های)$/.test(words[at + length]?.text ?? '')) return undefined
  const kind = words.slice(at, at + length)
  const name = nameAt(words, at + length, 7, undefined, last?.kind === 'role')
  const end = at + length + name.length
  if (isShop && (name.length === 0 || name.isOpen || (words[end] && phraseAt(words, end)?.kind === 'know')))
    return undefined
  // «تو مغازه لوازم یدکی داییم کار کردم»
  const isKins =
    name.isOpen &&
    name.length > 0 &&
    own.test(words[end]?.text ?? '') &&
    !/^خود/.test(words[end]!.text) &&
    kindOf(words[end - 1]!.key) !== 'place'
  if (isKins) Object.assign(name, { isOpen: false, length: name.length + 1 })
  // «شرکت پیشرو گذرنامه دارم», but «کلینیک مهر رشت دارم», «سابقه در آژانس بادکوبه دارم»
  const final = words[end - 1]!
  const isHad =
    words[end]?.text === 'دارم' && !words.slice(Math.max(0, at - 6), at).some(({ text }) => text === 'سابقه')
  const isOwned = isSurelyNamed([final]) || isWorkWord(final.text) || isAdjective(final.text)
  if (isHad && name.length > 0 && !isOwned) name.isOpen = true
  // «دبیرستان شهید بهشتی و دبیرستان البرز»
  const isTwo = !name.isOpen && words[end]?.key === 'و' && !words[end]!.mark && isPlaceAt(words, end + 1)
  const other = isTwo ? placeAt(words, end + 1) : undefined
  const text = called(`${spaced(kind.map((word) => written(word.text)).join(' '))} ${name.text}`)
  return {
    ...name,
    kind: 'place',
    text: other ? `${text} و ${other.text}` : text,
    length: length + name.length + (other ? other.length + 1 : 0),
    isOpen: name.isOpen || other?.isOpen,
  }
}

export function craftKnownAt(words: readonly Word[], at: number): Found | undefined {
  for (let length = 4; length > 0; length -= 1) {
    const text = textOf(words.slice(at, at + length))
    if (isBound(words, at, at + length) && skillInEnglish(text)) return { kind: 'skill', text, length, isCraft: true }
  }
  return undefined
}
