import { type Likely, likelyAnswers, type Turn } from '#backend/ai/hub/knowledge/likely-answers.ts'
import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import {
  type Answer,
  type Answerer,
  bodyIn,
  likelyOnly,
  nearly,
  perhaps,
  type Question,
  titled,
  titleLine,
} from './answer.ts'
import { asFreeAsItHelps } from './known-articles.ts'
import { isQuestion, leansOnLast } from './leaning.ts'

/** Below, more than one in twenty is wrong. */
const surely = 0.88
/** Five of six are right: worth being shown, not being sold. Below, it is only near. */
const rather = 0.74
const evenly = 0.6
const near = { first: 0.5, further: 0.48 }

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
  return best && best.chance >= surely ? asFreeAsItHelps(told(best, question)) : undefined
}

/** Costs nothing, and says that it may not be what was meant, or isn't. */
export const ratherLikely: Answerer = (question) => {
  const best = likeliest(question)
  const least = question.earlierReplies.length > 0 ? near.further : near.first
  if (!best || best.chance < least || best.entry.topic?.files.length) return undefined
  if (best.chance >= rather) return likelyOnly(told(best, question))
  return (best.chance < evenly ? nearly : perhaps)(best.entry.title, best.entry.answer)
}

/** How likely an answer is that was found otherwise, where the weights know it. */
export function chanceOf(question: Question, text: string, title: string): number | undefined {
  const body = bodyIn(text)
  const isIt = ({ entry }: Likely) =>
    body === entry.answer || entry.title === title || entry.title.startsWith(`${title}: `)
  return likelyAnswers(question.text, turnsOf(question)).find(isIt)?.chance
}

/** Above, it may be sold; below, it is only near. */
export const isSold = (chance: number): boolean => chance >= 0.7
export const isNear = (chance: number): boolean => chance < 0.5
