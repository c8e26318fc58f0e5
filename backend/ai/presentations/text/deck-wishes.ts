import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { meaningWords, sharedMeaning } from '#backend/ai/learning/texts/match-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { slideLimits } from '../options.ts'
import type { DeckDraft, SlideDraft } from '../slide-content.ts'
import { readLineEdit } from './line-edits.ts'
import { pointsOf } from './outline.ts'
import { readKinds } from './wish-kinds.ts'
import { madeAnew, orderIn, readTitle, whyImpossible } from './wishes.ts'

// What is wished of a whole deck beside its text or topic: «قسمت هزینه رو نیار», «عنوانش بشه …», «روی تغذیه تمرکز کن». It is
// done, or the run ends free of charge and names it.

/** A deck as it is wished; why not; or nothing where that isn't meant. */
type Change = (wish: string, deck: DeckDraft) => DeckDraft | string | undefined

const brief = ['کوتاه', 'کوتاه‌تر', 'خلاصه', 'خلاصه‌تر', 'مختصر', 'short', 'shorter', 'brief']
const isBrief = (wish: string) => readWords(wish).says(...brief)
const mostInBrief = 6

const counted = /(?<![\p{L}\p{N}])([\p{L}\p{N}]+)(?: ?تا)? (?:اسلاید|صفحه|slides?)(?:ی|ه)?(?!\p{L})/iu
export function countIn(wish: string): number | undefined {
  const [, number = ''] = counted.exec(latinDigits(wish)) ?? []
  const count = Number(number) || numberNames.get(number)
  // «یه اسلاید برای …» is one more of them.
  return count && count > 1 ? count : undefined
}

/** How many slides there may be at most, the title's own among them. */
export const mostWished = (wish: string): number | undefined =>
  countIn(wish) ?? (isBrief(wish) ? mostInBrief : undefined)

/** How many there must be. */
export const fewestWished = (wish: string): number => (atMost.test(wish) ? 0 : (countIn(wish) ?? 0))

const onlyCount =
  /^(?:(?:در|تو|توی|با|کل|کلا|فقط|حداکثر|نهایتا?|حدود|همه|همش|بیشتر از|کمتر از|زیر|ارا[ئی]ه|پاور ?پوینت|یه|یک|0|باش[هد]|نباش[هد]|بش[هد]|نش[هد]|بشود|کن|کنید|بساز|بسازید|درست|میخوام|بیشتر|می‌?خوام|می‌?خواهم|کافیه|بسه)(?: |$))*$/
const atMost = /حداکثر|بیشتر|فقط|نهایت|زیر|کمتر|most/i
const asMany: Change = (wish, deck) => {
  const count = countIn(wish)
  if (!count) return isBrief(wish) && readKinds(wish) ? deck : undefined
  if (!onlyCount.test(latinDigits(wish).replace(counted, '0'))) return undefined
  if (count < slideLimits.min)
    return `کمتر از ${slideLimits.min} اسلاید ساخته نمی‌شود و اعتباری کم نشد. شمار دیگری بنویسید یا بگویید کدام قسمت نیاید.`
  const made = deck.slides.length + 1
  return made > count - 2 || atMost.test(wish)
    ? deck
    : `از این متن بیشتر از ${made} اسلاید درنمی‌آید و اعتباری کم نشد. متن بلندتری بدهید یا شمار اسلایدها را ننویسید.`
}

const ofDeck = '(?:ارا[ئی]ه|پاور ?پوینت|فایل|اسلاید ?ها|کار|کل|اصلی|جلد|صفحه اول|اسلاید اول)(?: (?:من|ما))?'
const named = new RegExp(`^(عنوان|تیتر|اسم|نام)(?:ٔ|[ ‌]?ی)?(?:ش|شو)?(?: ${ofDeck})*(?: اصلی)?`, 'u')
const withTitle: Change = (wish, deck) => {
  const { title } = deck
  // «اسم من رو هم بنویس», «اسمش رو بذار … و قسمت … رو نیار»
  if (
    /^(?:اسم|نام)(?:[ ‌]?ی)? (?:من|ما|خودم|گروه|استاد|مدرسه|معلم)|(?: و |[،؛.] ).*(?:حذف|نیار|اول|آخر|اسلاید|باش[هد]|بنویس|کن)/u.test(
      wish,
    )
  )
    return undefined
  const made =
    named.test(wish) && readTitle(wish.replace(named, 'عنوان'))?.({ id: '', layout: '', notes: '', title }, '')
  return made && typeof made === 'object'
    ? {
        ...deck,
        title: made.title,
        slides: deck.slides.map((one) => (one.title === title ? { ...one, title: made.title } : one)),
      }
    : undefined
}

const onCover =
  /^(?:(?:(?:اسم|نام) (?:من|ما|خودم)(?: رو| را)?(?: هم)? )?(?:اولش?|بالاش?|زیر عنوان|روی (?:جلد|صفحه اول|اسلاید اول)|(?:در|تو|توی)? ?(?:صفحه|اسلاید) اول)(?: هم)? (?:بنویس|بذار|بگذار)(?:ید|ین)?(?: که)?\s*[:：]?\s*(\S.+)|(\S.+?) (?:رو |را )?(?:روی جلد|(?:روی |تو |توی |در )?(?:صفحه|اسلاید) اول)(?: هم)? (?:بنویس|بذار|بگذار|باش[هد])(?:ید|ین)?)$/u
/** «اسم من رو هم بنویس: نیلوفر رحیمی» */
const ofMaker =
  /^(?:اسم|نام)(?:[ ‌]?ی)?(?:م| (?:من|ما|خودم|گروه(?:مون|مان)?|دخترم|پسرم))(?: رو| را)?(?: هم)? (?:بنویس|بذار|بگذار|بیار|اضافه کن)(?:ید|ین)?\s*[:：،]?\s*(\S.+)$/u
const withCoverLine: Change = (wish, deck) => {
  const [, one, other = one] = onCover.exec(wish) ?? ofMaker.exec(wish) ?? []
  return other && { ...deck, subtitle: [other.replace(/^[«"]|[»"]$/g, ''), deck.subtitle].filter(Boolean).join(' – ') }
}

const lastWords =
  /^(?:(?:در |و )?(?:آخر|پایان|انتها|ته)(?:ش| کار| ارا[ئی]ه)?(?: هم)? )?(?:(?:یک|یه) (?:اسلاید|صفحه) (?:برای |با عنوان )?)?(?:بنویس(?:ید)? )?[«"]?((?:با )?(?:ممنون|تشکر|سپاس|متشکر|پایان(?!ش)|خسته نباشید).*?)[»"]?(?: هم)?(?: (?:بذار|بگذار|بنویس|اضافه کن|باش[هد]|داشته باش[هد])(?:ید|ین)?)?$/u
/** «پایانش بنویس سالم باشید» */
const atLast =
  /^(?:آخر|پایان|ته)(?:ش| کار| ارا[ئی]ه)?(?: هم)? (?:بنویس|بذار|بگذار)(?:ید|ین)?\s*[:：]?\s*([^\d۰-۹:]{3,60})$/u
const withLastWords: Change = (wish, deck) => {
  const [, title] = lastWords.exec(wish) ?? atLast.exec(wish) ?? []
  const last: SlideDraft | undefined = title ? { layout: 'closing', title, subtitle: '', passage: title } : undefined
  return last && { ...deck, slides: [...deck.slides, last] }
}

/** What goes on under one heading is one part. */
function partsOf(slides: readonly SlideDraft[]): { name: string; slides: SlideDraft[] }[] {
  const parts: { name: string; slides: SlideDraft[] }[] = []
  for (const slide of slides) {
    const name = slide.section ?? slide.title.replace(/ \(\S+\)$/, '')
    const last = parts.at(-1)
    if (last?.name === name) last.slides.push(slide)
    else parts.push({ name, slides: [slide] })
  }
  return parts
}

/** A part's name may be a word that wishes have for lines: «نکته ها رو نیار». */
const marks = [...'بپتجچرسصطعقکگلو'].map((letter) => `قطعه${letter}`)
const spaced = (name: string) =>
  new RegExp(
    `(?<!\\p{L})${name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/[\s\u200c]+/g, '[\\s\\u200c]*')}(?!\\p{L})`,
    'u',
  )

/** «قسمت علت افت رو نیار», «کارهای زمستان اول بیاد»: whole parts go, stay or change places. */
const withParts: Change = (said, deck) => {
  const parts = partsOf(deck.slides)
  let wish = said.replace(/(?<=اول|آخر) از همه|^(?:قسمت|بخش)(?:[ ‌]?های?)? (?=.* و )/g, '')
  const names = parts.map(({ name }, index) => {
    const mark = marks[index]
    const marked = mark ? wish.replace(spaced(name), mark) : wish
    if (marked === wish) return name
    wish = marked
    return mark!
  })
  const made = readLineEdit(wish)?.(names)
  const isOfParts = made && new Set(made).size === made.length && made.every((name) => names.includes(name))
  return isOfParts ? { ...deck, slides: made.flatMap((name) => parts[names.indexOf(name)]!.slides) } : undefined
}

const focusing = [
  /^(?:بیشتر )?(?:روی?|بر|به|از) (.+?) (?:بیشتر )?(?:تمرکز|تأکید|تاکید|زوم|بپرداز|اهمیت|توجه|مانور)/,
  /^(?:تمرکزش?|تأکیدش?|تاکیدش?|بیشتر)(?: بیشتر)? (?:روی?|بر|به|از|درباره|در مورد|راجع به)(?:ٔ|[ ‌]?ی)? (.+?)(?: (?:باش[هد]|بش[هد]|کن|بگو|توضیح|بنویس|صحبت).*)?$/,
  /^(?:درباره|در مورد|راجع به)(?:ٔ|[ ‌]?ی)? (.+?) (?:بیشتر|کامل|مفصل)/,
  /^(?:بخش |قسمت )?(.+?)(?: رو| را)? (?:بیشتر|مفصل\S*|کامل\S*) (?:توضیح|باش|بگو|بنویس|کار|بپرداز)/,
  /^(?:بخش |قسمت )?(.+?) (?:برام |برای من |از همه )?مهم(?:[ ‌]?تر)?(?:ه| است)$/,
]

/** «نکات ایمنی هم داشته باشه» */
const also =
  /^(?:(?:یه|یک|چند) )?(?:بخش |قسمت )?(.+?)(?: رو| را)? هم (?:توش |در آن )?(?:داشته باش[هد]|باش[هد]|بیا(?:د|ر|رید|ور|ورید)|بگو(?:ید)?|بگید|توضیح (?:بده|بدید|بدهید)|(?:اضافه )?(?:بشه|بشود))$/

/** «تغذیه» in «بیشتر روی تغذیه تمرکز کن», or a wish that only names something. */
export function focusIn(instruction: string): string | undefined {
  const wish = orderIn(instruction)
  const found = [...focusing, also].map((pattern) => pattern.exec(wish)?.[1]).find(Boolean)
  const isName =
    !readWords(wish).hasVerb() &&
    wish.split(' ').length < 5 &&
    !/(?:^| )(?:را|رو|هم|لحن|بدون|با|برای)(?: |$)/.test(wish)
  const focus = found ?? (wish && isName && !mostWished(wish) && !readKinds(wish) ? wish : undefined)
  return focus?.replace(/(?<=ها)(?:ش|شون|شان)$|^(?:درباره|در مورد|راجع به)(?:ٔ|[ ‌]?ی)? /g, '')
}

/** How much of what is meant a text names. */
const namedIn = (focus: string, text: string) => {
  const words = meaningWords(text)
  return [...meaningWords(focus).keys()].filter((word) => word.length > 2 && words.has(word)).length
}

/** The parts about it come first; where there was no room for all, they have kept theirs. */
const withFocus: Change = (wish, deck) => {
  const focus = focusIn(wish)
  if (!focus) return undefined
  const parts = partsOf(deck.slides)
  if (sharedMeaning(focus, deck.title) === 1) return deck
  if (also.test(wish) && deck.slides.some(({ title, passage }) => sharedMeaning(focus, `${title} ${passage}`) === 1))
    return deck
  const most = Math.max(...parts.map(({ name }) => namedIn(focus, name)))
  if (most > 0 && parts.length > 1) {
    const isMeant = ({ name }: { name: string }) => namedIn(focus, name) === most
    const sorted = [...parts.filter(isMeant), ...parts.filter((part) => !isMeant(part))]
    return { ...deck, slides: sorted.flatMap(({ slides }) => slides) }
  }
  if (deck.slides.some((slide) => slide.flags?.includes('trimmed') && namedIn(focus, slide.passage) > 0)) return deck
  return `در این متن بخشی با نام «${focus}» نیست که پررنگ‌تر شود و اعتباری کم نشد. همان عنوانی را بنویسید که در متن آمده است، یا این خواسته را پاک کنید.`
}

/** «رسمی باشه», «نمودار نباشه جدول باشه»: said of all slides that it fits. What is so already needs no change. */
const inKind: Change = (wish, deck) => {
  if (!readKinds(wish)) return undefined
  const made = deck.slides.map((slide) => onSlide(slide, wish))
  const slides = deck.slides.map((slide, index) => {
    const one = made[index]!
    const isMeant = typeof one === 'object' && (one.layout === slide.layout || one.chart || slide.chart || slide.table)
    return isMeant ? one : slide
  })
  const isDone = slides.some((slide, index) => slide !== deck.slides[index])
  const isSo = made.some((one) => typeof one === 'string' && / همین حالا هم /.test(one))
  return isDone || isSo ? { ...deck, slides } : made.find((one) => typeof one === 'string')
}

function onSlide(slide: SlideDraft, wish: string): SlideDraft | string {
  const made = madeAnew({ ...slide, id: '', notes: '' }, slide.passage, wish)
  if (typeof made === 'string') return made
  const { id: _id, notes: _notes, ...parts } = made
  const [before, after] = [pointsOf(slide), pointsOf(made)]
  // What is said anew stands nowhere in old words.
  const gone = before.filter((line) => !after.includes(line))
  const left = gone.reduce((text, line) => text.replace(line, ''), slide.passage)
  return {
    ...parts,
    flags: slide.flags,
    section: slide.section,
    passage: [left, ...after.filter((line) => !before.includes(line))].join('\n').trim(),
  }
}

/** «هزینه رو ۲۸۰ هزار تومان بنویس»: the only slide of which that can be said. */
const withLines: Change = (wish, deck) => {
  const made = deck.slides.map((slide) => onSlide(slide, wish))
  const done = made.flatMap((one, index) => (typeof one === 'object' ? [index] : []))
  const isNamed = (index: number) => namedIn(wish, deck.slides[index]!.title) > 0
  const [at, another] = done.length > 1 ? done.filter(isNamed) : done
  return at !== undefined && another === undefined
    ? { ...deck, slides: deck.slides.with(at, made[at] as SlideDraft) }
    : undefined
}

const changes = [asMany, withTitle, withCoverLine, withLastWords, withParts, withFocus, inKind]

function changed(deck: DeckDraft, wish: string): DeckDraft | string | undefined {
  const made = changes.map((change) => change(wish, deck)).filter(Boolean)
  const done = made.find((one) => typeof one === 'object')
  if (done) return done
  // «۵ اسلاید باشه و قسمت قیمت رو نیار»
  for (const { 0: joint, index } of wish.matchAll(/\s*[،؛.]\s*(?:و )?|\s+و\s+/g)) {
    const first = changed(deck, wish.slice(0, index))
    const both = typeof first === 'object' && changed(first, wish.slice(index + joint.length))
    if (typeof both === 'object') return both
  }
  return withLines(wish, deck) ?? made[0]
}

export function deckAsWished(deck: DeckDraft, instruction: string): DeckDraft | string {
  const wish = orderIn(instruction)
  if (!wish) return deck
  const made = changed(deck, wish)
  if (typeof made === 'object') return made
  const reason = whyImpossible(wish)
  if (reason) return `${reason}. اعتباری کم نشد.`
  return (
    made ??
    `خواستهٔ «${instruction.trim()}» اینجا شدنی نیست و اعتباری کم نشد. در «توضیح بیشتر» می‌شود نوشت: «قسمت … را نیاور»، «قسمت … اول بیاید»، «عنوان: …» یا «به جای … بنویس …». چیزهای دیگر را در خود متن بنویسید.`
  )
}
