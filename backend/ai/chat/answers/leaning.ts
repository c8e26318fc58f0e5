import { verbOf } from '#backend/ai/hub/knowledge/asking-verbs.ts'
import { type AskedWord, isKnown, isVerb, readAsked } from '#backend/ai/hub/knowledge/asking-words.ts'
import { isAskedJustSo } from '#backend/ai/hub/knowledge/facts.ts'
import { isName } from '#backend/ai/hub/knowledge/find-article.ts'
import { rootsIn } from '#backend/ai/hub/knowledge/word-roots.ts'
import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isEntry } from '#backend/ai/hub/words/dictionary.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { type Answerer, bodyIn, free, type Question } from './answer.ts'

const pointing =
  /(?<!\p{L})(?:اینا|اینو|اون|اونا|اونو|همون|بهش|باهاش|ازش|براش|توش|روش|کنارش|بعدش|قبلش|جاش|کجاش|کدومش|چیش)(?!\p{L})/u
const joining =
  /^(?:اگه|اگر|پس|ولی|اما|یا|و) |^(?!.*(?:چی|چه|چطور|چطوری|چیکار|چرا|کجا) )(?:درباره|با|به|برای|واسه|تو|توی|از|بدون|روی|رو) | (?:چی|هم|چطوره)$/
/** «چند تا غزل داره», «خودم استعفا دادم» */
const asksOrTells = /^(?:چند|چقدر|کی|کجا|کدوم|کدام) |(?:\p{L}{2}م|م نشد)$/u
/** «ترشی» after «فشار خون بالا چی نخورم» */
const asksForOne = /(?<!\p{L})چی(?: [بن]?خور\p{L}+| خوبه)?[؟?\s]*$/u
/** «برای کم خونی چی بخورم», «یه جوک بگو», «دلم گرفته» */
const isWhole =
  /(?<!\p{L})(?:چی|چه|چیکار|چکار|چطور|چطوری|چجوری|چرا|کجا) \p{L}|(?:بگو|چیه|کیه|کی بود|کیست|چیست|بده|بنویس|معرفی کن)$|(?<!\p{L})(?:حوصله|دلم|حالم|تنها|تنهام|خسته|خستم|گریه|ناراحتم|عصبی|میترسم)(?!\p{L})/u

/** «قبرش», «متنشو» and «زبونشون», but not «آرایش» */
const isOfIt = (word: string) =>
  (/...شون$/.test(word) && !isEntry(word)) ||
  (/..شو?$/.test(word) &&
    !/^(?:همش|پاشو)$/.test(word) &&
    !isEntry(word) &&
    [/شو?$/, /ا?شو?$/].some((end) => isEntry(word.replace(end, ''))))

/** «شکایت کنم», «شب بخورم», «جواب نمیده» */
const asksToDo = /^(?:\S+ )?\S+(?<!م) (?:کنم|ب\p{L}+م)$|^\S+(?<!م) نمی\S+$/u

/** «آپدیت کردم»: how to do it is no answer. */
const isTried = /(?<!\p{L})(?:کردم|زدم|گذاشتم|دادم|شستم|ریختم|خوردم)(?: (?:\S+ )?\S*(?:نشد|نداشت|نرفت))?$/u

/** «یخچالم صدا میده» names a thing of its own. */
const isMine = (word: string) => /..م$/.test(word) && !isEntry(word) && !verbOf(word) && isEntry(word.slice(0, -1))

const isMeasure = ({ roots: [whole] }: AskedWord) => /^(?:دقیقه|ساعت|روز|هفته|ماه|سال|تول|درجه|درسد)ه?$/.test(whole!)

/** The words that tell what a text is about. */
const thingsIn = (text: string): AskedWord[] =>
  readAsked(text).words.filter((word) => !word.isLight && !isVerb(word) && !isMeasure(word))

/** Whether a message says too little to be a question of its own: «با شیر میشه؟», «چند تا غزل داره», «آب خوردم نشد». */
export function leansOnLast({ text, earlierMessages, earlierReplies }: Question): boolean {
  const last = earlierReplies.at(-1)
  const plain = plainText(text)
    .replace(/[؟?!.،\s]+/g, ' ')
    .trim()
  const words = plain.split(' ')
  if (last === undefined || words.length > 7 || !/\p{Script=Arabic}/u.test(plain)) return false
  const things = thingsIn(text)
  const [thing] = things
  if (words.length === 1 && thing) {
    return (
      /[؟?]/.test(text) ||
      isMine(plain) ||
      // «جیمیله»
      (/..ه$/.test(plain) && !isEntry(plain)) ||
      asksForOne.test(earlierMessages.at(-1) ?? '') ||
      !(isName(text) || isAskedJustSo(text))
    )
  }
  if (asksToDo.test(plain)) return true
  if (isTried.test(plain) && !isAskedJustSo(text) && !words.some(isMine)) return true
  if (things.length > 2 || isAskedJustSo(text)) return false
  if (pointing.test(plain) || (joining.test(plain) && words.length < 5)) return true
  if (!thing) return !isName(text)
  if (things.length < 3 && words.length < 5 && words.some(isOfIt)) return true
  const isOwn = things.length > 1 || words.length > 4 || isWhole.test(plain) || words.some(isMine) || isName(text)
  return !isOwn && (words.length < 3 || asksOrTells.test(plain) || thing.roots.some((root) => rootsIn(last).has(root)))
}

/** Not «رو سایلنت هم نیست», nor «رنگ بزنم روش؟» */
export const asksWhat = /(?<!\p{L})(?:چی|چیه|چه|چند|چقدر|کی|کیه|کجا|کجاست|چرا|چطور|چطوری|کدوم|بگو)(?!\p{L})|^\S+ش$/u

export const isQuestion =
  /[؟?]|(?<!\p{L})(?:میشه|می‌شه|باید|لازمه|میخواد|چند|چنده|چقدره?|کی|کجا|کجاست|کدوم|چی|چیه|چه|چرا|چطوری?|چجوری|چیکار|چکار|بگو|ب\p{L}+م|کنم)(?!\p{L})/u

/** «بذارم تو برنج؟» after an answer that says what rice does: its sentence about all that the question names. */
export const saidOfIt: Answerer = ({ text, earlierReplies }) => {
  const things = thingsIn(text)
  if (things.length === 0 || !isQuestion.test(text)) return undefined
  const last = bodyIn(earlierReplies.at(-1) ?? '')
    .replace(/^(?:[|#].*|\*\*[^*]+\*\*)$/gm, '')
    .replace(/^(?:-|\*|[\d۰-۹]+\.) /gm, '')
  const said = sentencesOf(last).filter((sentence) => {
    const roots = rootsIn(sentence)
    // «… ولی نفهمیدیم «۱۲ میلیون حقوق میگیرم …»» only repeats what was asked.
    if (sentence.includes('نفهمیدیم')) return false
    return things.every((thing) => thing.roots.some((root) => roots.has(root)))
  })
  const { words } = readAsked(text)
  const sharedWith = (sentence: string) => words.filter((word) => isKnown(word, rootsIn(sentence))).length
  const [best] = said.sort((one, other) => sharedWith(other) - sharedWith(one))
  const isFigure = /چند|چقدر/.test(text) && !/[۰-۹]/.test(best ?? '')
  return best && !isFigure ? free(`در جواب قبلی این را گفته بودم:\n\n${best}`) : undefined
}
