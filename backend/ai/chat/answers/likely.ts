import { isKnown, isVerb, readAsked, readName } from '#backend/ai/hub/knowledge/asking-words.ts'
import { isAskedJustSo } from '#backend/ai/hub/knowledge/facts.ts'
import { isName } from '#backend/ai/hub/knowledge/find-article.ts'
import { type Likely, likelyAnswers, type Turn, untold } from '#backend/ai/hub/knowledge/likely-answers.ts'
import { nearest } from '#backend/ai/hub/knowledge/nearest.ts'
import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { type Answer, type Answerer, bodyIn, perhaps, type Question, titled, titleLine } from './answer.ts'
import { fits, givesAsked } from './fits.ts'
import { isHard, isSad } from './hardship.ts'
import { asFreeAsItHelps } from './known-articles.ts'
import { isQuestion, leansOnLast } from './leaning.ts'

/** What is less likely costs nothing, and says that it may not be what was meant; below `evenly` one of ten was. */
const surely = 0.88
const evenly = 0.6
/** Where half of what a message tells isn't spoken of by an answer, two of three were wrong, however likely they seemed. */
const mostUntold = 0.55
const farMostUntold = 0.75
/** A single question that opens a talk was answered here as rightly as others are where it is `surely`. */
const opening = { surely: 0.75, mostUntold: 0.5, weightiest: 0.8 }

const asking = /(?<!\p{L})(?:چی|چیه|چه|چند|چنده|چقدر|کی|کجا|چرا|چطور\p{L}*|چجور\p{L}*|کدوم|چیکار)(?!\p{L})/gu
const isOneQuestion = ({ text, earlierReplies }: Question): boolean =>
  earlierReplies.length === 0 && !/[\d۰-۹] ?نفر/.test(text) && (text.match(/[؟?]+/g) ?? []).length < 2

/** Whether nothing in a message speaks against an answer, however likely it is. */
const isMeant = ({ entry }: Likely, { text }: Question): boolean =>
  !isDenial.test(text) &&
  // A text that stands ready may be from or to somebody else: «متن خداحافظی، دارم بازنشسته میشم».
  !entry.answer.startsWith('«') &&
  // «کی بود و چطور کشته شد» wants two answers, and «از ارومیه تا وان» isn't told by the way from another town.
  (text.match(asking) ?? []).length < 2 &&
  (wayBetween.exec(text) ?? [])
    .slice(1)
    .every((place) => entry.answer.includes(place) || entry.title.includes(place)) &&
  // «پنیر لیقوان شور شده» doesn't ask how it differs from others.
  (!/^(?:فرق|تفاوت) /.test(entry.title) || compares.test(text)) &&
  // «فرق بیمه تکمیلی با تامین اجتماعی» has to be asked for by both.
  (!/(?<!\p{L})(?:فرق|تفاوت)/u.test(text) ||
    untold(text, { ...entry, said: () => new Set() }).most < opening.weightiest / 2) &&
  // «جنگ چالدران سر چی بود» isn't answered by what it was.
  (!asksWhy.test(text) || entry.ways.some((way) => asksWhy.test(way.text)) || asksWhy.test(entry.answer))

const isSure = (found: Likely, question: Question): boolean =>
  found.chance >= surely && untold(question.text, found.entry).share < mostUntold && isMeant(found, question)

function isRatherSure(found: Likely, question: Question): boolean {
  const { chance, entry } = found
  const { share, most } = untold(question.text, entry)
  return (
    chance >= opening.surely &&
    share < opening.mostUntold &&
    most < opening.weightiest &&
    !entry.topic?.isKind &&
    isOneQuestion(question) &&
    isMeant(found, question) &&
    fits(question.text, entry.answer) &&
    givesAsked(question.text, entry.answer)
  )
}

const wayBetween = /(?<!\p{L})از (\p{L}+) تا (\p{L}+) .*(?:ساعت|راه|کیلومتر|فاصله)/u
const compares =
  /(?<!\p{L})(?:فرق\p{L}*|تفاوت\p{L}*|یا|بهتر\p{L}*|کدوم\p{L}*|کدام\p{L}*|یکیه|همون\p{L}*|با|و)(?!\p{L})/u
const asksWhy = /(?<!\p{L})(?:چرا|(?:سر|واسه|برای|بخاطر|به خاطر) چی (?:بود|شد)|علت\p{L}*|دلیل\p{L}*|چون|زیرا)(?!\p{L})/u
/** «نه پام بی‌حس نیست» has nothing to do with what is said to a numb leg. */
const isDenial = /^نه (?!ماه|روز|هفته|سال).*(?<!\p{L})(?:نیست|ندار\p{L}+|ن(?:کرد|خورد|زد)\p{L}*|اون|همون)(?!\p{L})/u

const turnsOf = ({ earlierMessages, earlierReplies }: Question): Turn[] =>
  earlierMessages.map((message, index) => ({
    message,
    title:
      titleLine
        .exec(earlierReplies[index] ?? '')
        ?.slice(1)
        .find(Boolean)
        ?.trim() ?? '',
  }))

type Parts = readonly [told: string, asked: string]

/** «پنجشنبه ختم پدربزرگ دوستمه چی بپوشم» */
const endsAsking =
  /^(.*\p{L}{3,}.* .*\p{L}{2,}) ((?:از |با |به |برای |تا )?(?:چی|چه|چیکار|چکار|چطور\p{L}*|چجور\p{L}*|کجا\p{L}*|چند|چقدر|کی)(?!\p{L}).*)$/u

/** «چراغ چک روشن شده میتونم برم سفر؟» asks its last part in the talk that the first one opens. */
function inParts(text: string): Parts[] {
  const parts = withCommas(text)
    .text.split(/(?<=[؟?])|[،؛.!\n]+/)
    .map((part) => part.trim())
    .filter((part) => /\p{L}/u.test(part))
  const marked = parts.filter((part) => /[؟?]$/.test(part))
  // «پوستم خیلی خشکه. آرایشگرم، دستم همش تو آبه» asks by telling.
  const asking =
    marked.length > 0 ? marked.slice(0, 2) : [parts.findLast((part) => isQuestion.test(part)) ?? parts[0] ?? '']
  const [, first, last] = endsAsking.exec(text) ?? []
  return [
    ...(parts.length > 1 && parts.length < 8
      ? asking.map((asked) => [parts.filter((part) => part !== asked).join(' '), asked] as const)
      : []),
    ...(first && last ? [[first, last] as const] : []),
  ]
}

function likeliest(question: Question): Likely | undefined {
  const { text } = question
  const turns = turnsOf(question)
  const found = [
    likelyAnswers(text, turns)[0],
    ...inParts(text).map(([told, asked]) => likelyAnswers(asked, [...turns, { title: '', message: told }])[0]),
  ]
  return found.flatMap((one) => one ?? []).sort((one, other) => other.chance - one.chance)[0]
}

function told({ entry: { answer, title, topic } }: Likely, question: Question): Answer {
  // What is said further of a thing needs no title, and the talk is still about that thing.
  if ((topic && !title.includes(': ')) || leansOnLast(question)) return { text: answer }
  return { text: titled(title, answer), title }
}

/** What most likely answers a message in its talk: «فریزش کنم؟» after «قورمه سبزی». */
export const likely: Answerer = (question) => {
  const best = likeliest(question)
  return best && isSure(best, question) ? asFreeAsItHelps(told(best, question)) : undefined
}

/** «پدرم فوت شده، حقوقش به مادرم میرسه؟» asks, and «از خونه بیرون نمیاد» doesn't. */
const isMourning = ({ text }: Question) => isSad(plainText(text)) && !isQuestion.test(text)

/** What stays in doubt says so and costs nothing. */
export const ratherLikely: Answerer = (question) => {
  const best = likeliest(question)
  if (!best || best.chance < evenly || best.entry.topic?.files.length) return undefined
  if (isRatherSure(best, question)) return asFreeAsItHelps(told(best, question))
  // Nobody who mourns or is ill gets what is only near by a word or two.
  if (isMourning(question) && best.chance < opening.surely) return undefined
  const most = isHard(plainText(question.text)) ? mostUntold : farMostUntold
  return untold(question.text, best.entry).share > most ? undefined : perhaps(best.entry.title, best.entry.answer)
}

const closedUp = (text: string) => plainText(text).replace(/[\s\u200c]/g, '')

/** «بعد کرونا دیگه باشگاه نرفتم، از کجا شروع کنم» names an illness and asks nothing about it. */
function isCaughtByOneWord(text: string, title: string, { entry }: Partial<Likely>): boolean {
  // «شب ادراری» and «شب‌ادراری»
  if (/[ \u200c]/.test(title) && closedUp(text).includes(closedUp(title))) return false
  const names = [readName(title), ...(entry?.topic?.names ?? [])].flatMap(({ roots }) => [...roots])
  const telling = readAsked(text).words.filter((word) => !word.isLight && !isVerb(word))
  const said = telling.filter((word) => isKnown(word, new Set(names)) || (entry && isKnown(word, entry.asked)))
  return said.length < Math.min(2, telling.length)
}

/** What was found otherwise, as sure as the weights are of it. */
export function asSureAs(question: Question, answer: Answer, title: string): Answer | undefined {
  const { text, earlierReplies } = question
  const body = bodyIn(answer.text)
  const found = likelyAnswers(text, turnsOf(question)).find(
    ({ entry }) => body === entry.answer || entry.title === title || entry.title.startsWith(`${title}: `),
  )
  if (isName(text) || isAskedJustSo(text) || (found && (isSure(found, question) || isRatherSure(found, question))))
    return answer
  const isLikely = found && found.chance >= evenly
  if (!isLikely && (earlierReplies.length > 0 || isCaughtByOneWord(text, title, found ?? {}))) return undefined
  return { ...answer, ...perhaps(title, body) }
}

const leastNear = 0.58

/** What is asked for in nearly the same words. */
export const nearArticle: Answerer = (question) => {
  const [{ title, text, score } = { title: '', text: '', score: 0 }] = nearest(question.text)
  if (score < leastNear || !givesAsked(question.text, text) || isMourning(question)) return undefined
  const found = asSureAs(question, { text: titled(title, text), title }, title)
  return found && { ...perhaps(title, text), title }
}
