import { isAskedJustSo } from '#backend/ai/hub/knowledge/facts.ts'
import { isName } from '#backend/ai/hub/knowledge/find-article.ts'
import { type Likely, likelyAnswers, type Turn, untold } from '#backend/ai/hub/knowledge/likely-answers.ts'
import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { type Answer, type Answerer, bodyIn, nearly, perhaps, type Question, titled, titleLine } from './answer.ts'
import { asFreeAsItHelps } from './known-articles.ts'
import { isQuestion, leansOnLast } from './leaning.ts'

/** What is less likely is shown as something near, and costs nothing. */
const surely = 0.88
const evenly = 0.6
const near = { first: 0.5, further: 0.48 }
/** Where half of what a message tells isn't spoken of by an answer, two of three were wrong, however likely they seemed. */
const mostUntold = 0.55
const farMostUntold = 0.75

const isSure = ({ entry, chance }: Likely, { text }: Question): boolean =>
  chance >= surely &&
  untold(text, entry) < mostUntold &&
  !isDenial.test(text) &&
  // A text that stands ready may be from or to somebody else: «متن خداحافظی، دارم بازنشسته میشم».
  !entry.answer.startsWith('«') &&
  // «جنگ چالدران سر چی بود» isn't answered by what it was.
  (!asksWhy.test(text) || entry.ways.some((way) => asksWhy.test(way.text)) || asksWhy.test(entry.answer))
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

/** Costs nothing, and says that it may not be what was meant, or isn't. */
export const ratherLikely: Answerer = (question) => {
  const best = likeliest(question)
  const least = question.earlierReplies.length > 0 ? near.further : near.first
  if (!best || best.chance < least || best.entry.topic?.files.length) return undefined
  // «نزدیک‌ترین چیزی که می‌دانم، دربارهٔ «غذای قطار» است» helps nobody who cooks for an ill aunt.
  if (untold(question.text, best.entry) > (best.chance < evenly ? mostUntold : farMostUntold)) return undefined
  return (best.chance < evenly ? nearly : perhaps)(best.entry.title, best.entry.answer)
}

/** What was found otherwise, as sure as the weights are of it. */
export function asSureAs(question: Question, answer: Answer, title: string): Answer {
  const body = bodyIn(answer.text)
  const found = likelyAnswers(question.text, turnsOf(question)).find(
    ({ entry }) => body === entry.answer || entry.title === title || entry.title.startsWith(`${title}: `),
  )
  if (isName(question.text) || isAskedJustSo(question.text) || (found && isSure(found, question))) return answer
  return { ...answer, ...(found && found.chance < near.first ? nearly : perhaps)(title, body) }
}
