import { type Likely, likelyAnswers, type Turn } from '#backend/ai/hub/knowledge/likely-answers.ts'
import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { type Answer, type Answerer, about, type Question, titleLine } from './answer.ts'
import { asFreeAsItHelps } from './known-articles.ts'
import { isQuestion, leansOnLast } from './leaning.ts'

/** Below, more than one in twenty is wrong. */
const surely = 0.88
/** Four of five are right, and then two of three: worth being shown, not being sold. */
const rather = { nearlySure: 0.78, first: 0.66, further: 0.5 }
const mayBeOther = 'اگر منظورتان چیز دیگری بود، کامل‌تر بپرسید؛ این جواب رایگان است.'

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
    .text.split(/[،؛.؟?!\n]+/)
    .map((part) => part.trim())
    .filter(Boolean)
  const asking = parts.findLast((part) => isQuestion.test(part))
  const told = parts.filter((part) => part !== asking).join(' ')
  const [, first, last] = endsAsking.exec(text) ?? []
  return [
    ...(asking && told && parts.length < 5 ? [[told, asking] as const] : []),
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
  return { text: answer.includes('\n') ? `**${title}**\n\n${answer}` : `**${title}**: ${answer}`, title }
}

/** What most likely answers a message in its talk: «فریزش کنم؟» after «قورمه سبزی». */
export const likely: Answerer = (question) => {
  const best = likeliest(question)
  return best && best.chance >= surely ? asFreeAsItHelps(told(best, question)) : undefined
}

/** Costs nothing, and says that it may not be what was meant. */
export const ratherLikely: Answerer = (question) => {
  const best = likeliest(question)
  const least = question.earlierReplies.length > 0 ? rather.further : rather.first
  if (!best || best.chance < least || best.entry.topic?.files.length) return undefined
  if (best.chance < rather.nearlySure) return about(best.entry.title, best.entry.answer)
  const answer = told(best, question)
  return { ...answer, text: `${answer.text}\n\n${mayBeOther}`, isFree: true }
}

/** Whether an answer that was found otherwise is known to be for other questions. */
export function isUnlikely(question: Question, text: string): boolean {
  const isFirst = question.earlierReplies.length === 0
  const body = text.replace(titleLine, '')
  const found = likelyAnswers(question.text, turnsOf(question)).find(({ entry }) => body === entry.answer)
  // «تلویزیونو زیاد میکنه» in a talk about a deaf father: what nothing else points to isn't meant.
  return found ? found.chance < (isFirst ? 0.5 : 0.65) : !isFirst
}
