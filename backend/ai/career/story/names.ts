import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isCraftsman } from '../text/crafts.ts'
import { monthNames } from '../text/dates.ts'
import { isHome } from '../text/read-parts.ts'
import { skillInEnglish, studyInEnglish } from '../text/skills-in-english.ts'
import { mayHideVerb } from '../text/spoken-being.ts'
import { isEmployer, kindOf } from './lexicon.ts'
import type { Piece } from './piece.ts'
import { timeAt } from './times.ts'
import { isKnownTitle, noTitle } from './titles.ts'
import { isFiniteVerb, keyOf, phraseAt, textOf, type Word, written } from './words.ts'

export type Found = Omit<Piece, 'told' | 'from' | 'to' | 'mark'> & { length: number }
type Name = Pick<Found, 'length' | 'text' | 'isBeing' | 'isOpen'>

/** No name goes on behind these. */
const ties = new Set(
  'range since until long age now next before in as also self was worked became moved am works have studied know with experience degree paper greeting same particle person home verb'.split(
    ' ',
  ),
)
/** «آموزش و پرورش», «کیف و کفش» */
const joined =
  /^(?:پرورش|سیما|فاضلاب|کاغذ|کفش|فناوری|صنعت|شهرسازی|پنجره|معدن|ترابری|دستمزد|استخدام|نقل|توسعه|نگهداری|بهداشت|ققنوس|حرفه|لوازم|تجهیزات|بلوچستان)$/
/** «کافه چهل و هفت» */
const timeless = /^(?:بیست|سی|چهل|پنجاه|شصت|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه)$/
const numbered = /^(?:کد|منطقه|ناحیه|شماره|شعبه|پایه|درجه|کلاس|فاز|بلوک|پلاک|مقطع|ترم)$/
const titled = /^(?:شهید|دکتر|استاد|مهندس|مهندسین|حاج)$/
const grouped = /(?:ها|های|کودک|کودکان|بچه|نوجوان|نوجوانان)$/
const own = /^(?:خودم|داداشم|برادرم|پدرم|بابام|مادرم|عموم|داییم|دوستم|رفیقم|شوهرم|همسرم|خانمم|پسرم|دخترم|بچه‌?م|خواهرم)$/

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
    if (stemOf(text) !== text && !isHad && (length > 1 || hidesBeing(said[0]!)) && isKnownTitle(stemOf(text)))
      return { length, text: stemOf(text).replace(/\S+$/, written), isBeing: true }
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
  const isBeing = isParted && next.text.endsWith('م')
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
  const found = (isOpen = false): Name => {
    // «نجار هستم و کابینت می‌سازم»
    if (isOpen && joint >= 0) [end, isOpen] = [joint, false]
    const last = words[end - 1]!
    const isName = givenNames.has(last?.text ?? '') || (isWritten(last?.text ?? '') && !isWritten(stemOf(last!.text)))
    const isBeing = end > at && !isOpen && hidesBeing(last) && !isName
    const text = textOf(words.slice(at, end))
    return { length: end - at, text: isBeing ? stemOf(text) : text, isBeing, isOpen }
  }
  while (end < words.length && end - at < most) {
    const next = words[end]!
    const previous = words[end - 1]!
    if (next.mark) return found()
    const isNumber = /^\d+$/.test(next.key)
    // «خبرگزاری مهر ۹۶ تا …»
    const time = title === undefined && end === at && monthNames.includes(next.text) ? undefined : timeAt(words, end)
    const isPart =
      ((isNumber || next.key === 'اول' || next.key === 'یک') && numbered.test(previous.text)) ||
      // «تعمیرگاه مجاز سایپا ۱۲۰۳», «شرکت نقش اول»
      (title === undefined && end > at && ((isNumber && !time && isNumberOfName(words, end)) || next.key === 'اول'))
    // «بچه‌های ۴ ساله»
    const isAge = time?.kind === 'long' && time.isNow && grouped.test(previous.text)
    if (isPart || isAge) {
      end += isAge ? time.length : 1
      continue
    }
    if (time || isNumber) return found(!time)
    const phrase = phraseAt(words, end)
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
      if (!isTied) return found()
      joint = end
      end += 2
      continue
    }
    if (deedAt(words, end)) return found()
    // «کافه ژوان، انگلیسیم خوبه»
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
    if (phrase?.kind === 'self' || /^(?:را|رو)$/.test(next.text) || own.test(next.text)) return found(true)
    // «لیفتراک هم می‌رانم»
    if (phrase?.kind === 'also') return found(words[end + 1] !== undefined && isFiniteVerb(words[end + 1]!))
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
          (end === at && /^(?:گروه|کلاس|پایه|خط|واحد)$/.test(next.text))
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
    if (!isNamed && isFiniteVerb(next)) return found(true)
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
    if (role && (title !== undefined || end > at || role.isBeing || isBeingAt(words, end + role.length))) return found()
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

const isBeingAt = (words: readonly Word[], at: number): boolean =>
  words[at] !== undefined && !words[at].mark && /^(?:was|am|became)$/.test(phraseAt(words, at)?.kind ?? '')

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
  /^(?:مهندس صنایع|کارگر (?:مرغداری|گاوداری))$|^(?:سرپرست|مدیر|مسئول|رئیس|معاون|منشی|راننده) (?:پروژه|کارگاه|دفتر|انبار|شعبه|سالن|آژانس|سرویس)$/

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
  if (isPlace && nameAt(words, at + length, 6).length > 0)
    return { kind: 'role', text: text.replace(/ \S+$/, ''), length: length - 1 }
  // «معمار ارشد معماری از …»
  const isGraduate = length > 1 && text.endsWith(' ارشد') && words[at + length + 1]?.key === 'از'
  if (isGraduate && studyInEnglish(words[at + length]!.text))
    return { kind: 'role', text: text.replace(/ \S+$/, ''), length: length - 1 }
  const more = nameAt(words, at + length, words[at + length]?.text === 'بخش' ? 5 : 3, text)
  if (noTitle.test(`${text} ${more.text}`)) return undefined
  return {
    ...more,
    kind: 'role',
    text: spaced(`${text} ${more.text.split(' ').map(written).join(' ')}`),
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
    const isBranch = !isBeing && /^(?:شعبه|کد|نمایندگی)$/.test(words[at + length]?.text ?? '')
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
  while (isFree(end) && /^(?:شخصی|خودم|خودمو|خودم‌و|خودمه|خودمان|خودمون)$/.test(words[end]!.text)) end += 1
  const isOwn = end > at + length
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
  const phrase = phraseAt(words, at)
  // «در دیجی‌نما مدیر محصول هستم»: a word that is none can only be a name.
  if (
    last?.kind === 'in' &&
    !phrase &&
    !isWritten(written(words[at]!.text)) &&
    !isHome(words[at]!.text) &&
    !titleAt(words, at)
  ) {
    const name = nameAt(words, at, 3)
    const next = words[at + name.length]
    const isEnded =
      next &&
      !next.mark &&
      (titleAt(words, at + name.length) ||
        timeAt(words, at + name.length) ||
        /^(?:was|worked|works|as)$/.test(phraseAt(words, at + name.length)?.kind ?? ''))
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
  // «دبیرستان شهید بهشتی و دبیرستان البرز»
  const isTwo = !name.isOpen && words[end]?.key === 'و' && !words[end]!.mark && words[end + 1]?.key === words[at]!.key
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
