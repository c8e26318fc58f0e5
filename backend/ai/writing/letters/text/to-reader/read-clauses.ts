import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { predicatesIn } from '#backend/ai/hub/words/predicates.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isRelative, isTopic } from '../possessions.ts'
import { type Doer, doerOf, isLight } from './who-does-it.ts'
import { hasMark, isDoneTo, isHuman, isObject, isPerson, type Token, tokensOf } from './words.ts'
import { type ThirdPerson, thirdPerson } from './you-forms.ts'

export interface Clause {
  doer: Doer
  /** Where its verb stands, and its first word. */
  at: number
  from: number
  /** The first word behind it; «بیارم براش» ends with «براش». */
  to: number
  /** What somebody else than the writer does. */
  verb?: ThirdPerson
  /** «بالاست», «خریدارم»: it says something without one. */
  isState: boolean
  /** Follows the one before without a mark, or even with «و». */
  isNext: boolean
  isJoined: boolean
  /** «فرستاده است» */
  isAux: boolean
  /** «می‌تواند بیاید», «لازم نیست بیاید»: what one is able or free to do is nothing that one is asked for. */
  isAble: boolean
  isFree: boolean
  /** «اتاقی که دادید …» */
  isRelative: boolean
}

export interface Telling {
  /** «تشکر کن که …» */
  isDeed?: boolean
  /** As the writer calls them. */
  reader?: string
}

const conjunction = /^(?:که|چون|ولی|اما|اگر|زیرا|وقتی|چونکه|وگرنه)$/
/** «تبریک می‌گویم خانه خریده»: they did it. */
const thanking = /^(?:شنیدی?م (?!که )|تبریک می‌گوی|(?:ممنون|مرسی|متشکر|سپاسگزار)\p{L}* که )/u
const helping = /^(?:است|ن?بود(?:ند)?|باشد)$/
const modal = /^ن?(?:می‌|ب)?(?:توان|خواه|خواست|ترس)\p{L}*$/u
const impersonal = /^(?:لازم|بهتر|قرار|ممکن|مهم|کافی|خوب) (?:است|نیست|بود|نبود|شد)$|(?:ن?می\u200cشود|نشد)$/
const done = /^(?:شده|مانده|افتاده|رفته|امده|سوخته|شکسته|درامده|ترکیده|کرده|داده|زده|گرفته|گذاشته|فرستاده)$/
const takesIn = /^(?:نگهبان|نگهبانی|سرایدار|منشی|پذیرش|لابی)$/
/** Many work there: «تحویل ندادن» is what they did. */
const offices =
  /^(?:شرکت|اداره|بانک|بیمه|شهرداری|سازمان|هتل|رستوران|فروشگاه|مدیر (?:هتل|کارگاه|شرکت|فروشگاه)|مهد|مدرسه|باشگاه|آموزشگاه|داروخانه|بیمارستان|خدمات|پشتیبانی|صاحب ?‌?کار|کارفرما|آژانس|تعمیرگاه)/
/** To them one tells what others did. */
const authorities =
  /^(?:(?:اداره|سازمان) (?:کار|آگاهی|بهداشت|تعزیرات|بازرسی|حمایت|محیط)|پلیس|دادگاه|دادسرا|دادستان|کلانتری|پاسگاه|تعزیرات|اتحادیه|صنف|شورا|بازرسی|تاکسیرانی|بهداشت)/
const oneAlone =
  /^(?:آقای|خانم|دوست|رفیق|همکار|همسایه|مادر|مامان|پدر|بابا|خواهر|برادر|داداش|همسر|شوهر|نامزد|پسر|دختر|داماد|عروس|نوه)(?!\S*(?:ها|ان)(?: |$))/

/** Behind them one says where to. */
const moves =
  /(?:رسید|رس|برگرد|برگشت|ریز|ریخت|رو|رفت|آی|آمد|گذار|گذاشت|انداز|انداخت|بر|برد|فرست|فرستاد|افت|افتاد)(?:م|یم|د|ند|ه)?$/
export const isMove = (token: Token): boolean => moves.test(token.word)

const lasts = /^(?:روز|هفته|ماه|سال|ساعت)$/
/** «برای سالگرد بابا» names nobody who could come. */
export const isOccasion = (words: readonly Token[], at: number): boolean =>
  words.slice(Math.max(0, at - 3), at).some(({ text }) => /^(?:برای|بابت|مناسبت)$/.test(text))

/** What somebody else does; nothing for «خرید», «نامهٔ رسیده», «دارد می‌ریزد» and «نمی‌شود رفت». */
function verbAt(words: readonly Token[], at: number, from: number): ThirdPerson | undefined {
  const [previous, { word, text }, next] = [words[at - 1], words[at]!, words[at + 1]]
  const verb = thirdPerson(word)
  // «ایستاده حمل کنن»
  if (text === 'ایستاده' && next && !hasMark(next)) return undefined
  if (word === 'کند' && /^(?:است|شد|ن?بود|می‌ش)/.test(next?.word ?? '')) return undefined
  if (!verb || (/^دارن?د$/.test(word) && /^می‌/.test(next?.word ?? ''))) return undefined
  if (/^نگه(?:م|ش|شان)?$/.test(previous?.text ?? '') && /^ن?دارن?د$/.test(word)) return { ...verb, mood: 'wish' }
  // «پیوست کردم», «داده بودم»
  if (/^ن?بود(?:م|ی|یم|ید)$/.test(next?.text ?? '')) return undefined
  // «گذاشته شده»
  if (verb.mood === 'done' && /^ن?شد/.test(next?.text ?? '')) return undefined
  const isNothingDone = /می‌(?:شود|توان)$|^باید$/.test(previous?.word ?? '') || /^(?:کرد|کن|شد)/.test(next?.text ?? '')
  if (verb.mood === 'past' && isNothingDone) return undefined
  const isEnd =
    !next ||
    hasMark(next) ||
    // «شارژم تمام شده نگران نباشه», but «پروژهٔ تمام‌شده را»
    (done.test(text) && !isObject(next)) ||
    /^(?:و|یا|لطفا)$/.test(next.text) ||
    helping.test(next.text) ||
    conjunction.test(next.text)
  if (isEnd || verb.areSeveral) return verb
  // «رنگی که انتخاب کرده …», «شماره را اشتباه داده …»
  const isSure = words[from - 1]?.text === 'که' || words.slice(from, at).some(isObject)
  // «از زحمتی که کشید ممنونم»
  const isNoun = verb.mood === 'past' && !isVerb(text) && (words[from - 1]?.text !== 'که' || isLight(next))
  return isNoun || (verb.mood === 'done' && !isSure) ? undefined : verb
}

/** Whether nothing ends here, whatever the word looks like. */
function isWithin(words: readonly Token[], at: number, from: number): boolean {
  const [previous, { word }, next] = [words[at - 1], words[at]!, words[at + 1]]
  // «میشه بیاد؟», «فایلش رو میشه بده؟»
  const opensQuestion = /^می‌ش(?:ود|د)$/.test(word) && (from === at || isObject(previous)) && next && !hasMark(next)
  // «واحدی که نشان داد را …»
  const isDone = /^ن?بود(?:ند)?$/.test(word) || (words[from - 1]?.text === 'که' && thirdPerson(word) !== undefined)
  return (
    Boolean(opensQuestion) ||
    (isObject(next) && !isDone) ||
    // «بسته‌ام نرسیده»
    (/ه‌ام$/.test(word) && isNoun(word.replace(/‌ام$/, '')))
  )
}

/** All clauses of a text with who does what in them; nothing where one of them isn't sure. */
export function readClauses(
  words: readonly Token[],
  end: string,
  { isDeed: isThanked = false, reader = '' }: Telling,
): Clause[] | undefined {
  const clauses: Clause[] = []
  const isDeed = isThanked || thanking.test(words.map(({ word }) => word).join(' '))
  const states = new Set(predicatesIn(words))
  const isAnybody = words.some(({ text }) => /^هر\u200c?کس$/.test(text))
  // «به پرستار مامانم بگو قرصش …»: whose?
  const isOfAnother = belongsToAnother(reader)
  let from = 0
  let known: Doer | undefined

  for (const [at, token] of words.entries()) {
    const { word, text } = token
    if (hasMark(token)) from = at
    // «گل‌ها را دو روز است که آب نداده» is one clause.
    if (text === 'که' && words[at - 1]?.text === 'است' && lasts.test(words[at - 2]?.text ?? '')) continue
    if (text === 'است' && words[at + 1]?.text === 'که' && lasts.test(words[at - 1]?.text ?? '')) continue
    if (conjunction.test(text)) from = at + 1
    if (isWithin(words, at, from)) continue
    const verb = verbAt(words, at, from)
    // «بالاست», «خریدارم»
    const isState =
      (/.(?:لا|جا|ها|ما)ست$/.test(word) && !isNoun(word)) ||
      (/^(?:ما|او)ست$/.test(text) && /^(?:مال|برای|با|حق|نوبت|از|پیش|دست)$/.test(words[at - 1]?.text ?? '')) ||
      (states.has(at) && !isVerb(text) && word.endsWith('م') && !isVerb(words[at + 1]?.text ?? ''))
    const isMine = !thirdPerson(word) && isVerb(text) && /(?:م|ید)$/.test(word) && !/^ن?باید$/.test(text)
    if (!verb && !isState && !isMine) continue

    const last = clauses.at(-1)
    const field = words.slice(from, at)
    const isNext = last !== undefined && from === last.to && !hasMark(words[from]!)
    const isJoined = isNext && words[from]!.text === 'و'
    const previous = isNext ? words[last.at] : undefined
    const hadTopic = isNext && words.slice(last.from, last.at).some(isTopic)
    const isAux = previous !== undefined && field.length === 0 && previous.text.endsWith('ه') && helping.test(word)
    const [next, second] = [words[at + 1], words[at + 2]]
    // «بیارم براش», «بده نگهبانی»
    const isBehind =
      next &&
      !hasMark(next) &&
      (/^برای./.test(next.text) || (/ده(?:ن?د)?$/.test(word) && takesIn.test(next.text))) &&
      !(second && isVerb(second.text))
    const to = isBehind ? at + 2 : at + 1
    const clause = {
      at,
      from,
      to,
      verb: isState ? undefined : verb,
      isState,
      isNext,
      isJoined,
      isAux,
      // «بسته می‌خواهیم، قیمت را بگوید»
      isAble:
        previous !== undefined &&
        verb?.mood === 'wish' &&
        modal.test(previous.word) &&
        !(hadTopic && /خواهیم|خواهم/.test(previous.word)),
      isFree:
        previous !== undefined &&
        impersonal.test(`${words[last!.at - 1]?.text} ${previous.text}`) &&
        !(hadTopic && previous.word.endsWith('می‌شود')),
      // «اتاقی که دادند», «دندانی که پر کرد»
      isRelative:
        words[from - 1]?.text === 'که' &&
        /ی$/.test(words[from - 2]?.text ?? '') &&
        !isPerson(words[from - 2]!) &&
        // «کتابی که داده بودم را بیاورد»
        !field.some((one, index) => isVerb(one.text) && isObject(field[index + 1])),
    }
    // «جریمه‌ای که برایم آمده»
    const isHeads =
      clause.isRelative &&
      /^(?:آمد|رسید|افتاد|ماند|شد)(?:ه|ند|ه‌اند)?$/.test(word) &&
      !/^(?:روز|شب|وقت|بار|دفعه|جا)/.test(words[from - 2]!.text)
    // «بیاید ببیند»
    const isOneDeed = field.length === 0 && verb?.mood === 'wish' && /^(?:بیای|برو)ن?د$/.test(previous?.word ?? '')
    // «می‌ترسم بریزد», «یکی را بفرستید ببیند»
    const isFeared = clause.isAble && /ترس/.test(previous!.word)
    const isSent =
      isNext &&
      field.length === 0 &&
      /فرست/.test(previous!.word) &&
      words[last.from]!.text === 'یکی' &&
      verb?.mood === 'wish'
    const isSame = isAux || isOneDeed || (clause.isAble && last!.doer !== 'writer' && !field.some(isPerson))
    const doer = !clause.verb
      ? word.endsWith('ست')
        ? 'thing'
        : 'writer'
      : isHeads || isFeared
        ? 'thing'
        : isSent
          ? 'person'
          : isSame
            ? last!.doer
            : doerOf(clause.verb, word, {
                field,
                last: last?.doer,
                known,
                isNext,
                isJoined,
                hasOthers:
                  isOfAnother ||
                  words
                    .slice(0, at)
                    .some((word, index) => isHuman(word) && !isDoneTo(words, index) && !isOccasion(words, index)),
                isAnybody,
                wereSeveral: last?.verb?.areSeveral ?? false,
                isDeed: isDeed || clause.isRelative,
                isQuestion: /[؟?]/.test(words[at + 1]?.gap ?? end),
                isOne: oneAlone.test(reader),
                isOffice: offices.test(reader) && !authorities.test(reader),
                isAuthority: authorities.test(reader),
              })
    if (!doer) return undefined
    if (clause.verb && (doer === 'person' || doer === 'thing')) known = doer
    // «رنگی که زدن زود رفت»
    else if (clause.isRelative && !isObject(words[to])) known ??= 'thing'
    clauses.push({ ...clause, doer })
    from = to
  }
  return clauses
}

/** «مادرشوهرم» and «پدر و مادرم» are nobody else's. */
const isOneKin = /^خانواده|^(?:پدر|مادر|بابا|مامان|خواهر|برادر)(?: و |[ ‌]?(?:بزرگ|شوهر|زن|همسر|خانم))/
/** «به پرستار مامانم» */
export const belongsToAnother = (reader: string): boolean =>
  !isOneKin.test(reader) && tokensOf(reader).slice(1).some(isRelative)
