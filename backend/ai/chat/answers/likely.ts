import { likelyAnswers } from '#backend/ai/hub/knowledge/likely-answers.ts'
import { type Answer, type Answerer, type Question, titleLine } from './answer.ts'
import { asFreeAsItHelps } from './known-articles.ts'
import { leansOnLast } from './leaning.ts'

/** Below, more than one in twenty is wrong; of questions without a talk before them even sooner. */
const surely = { first: 0.85, further: 0.77 }

const turnsOf = ({ earlierMessages, earlierReplies }: Question) =>
  earlierMessages.map((message, index) => ({
    message,
    title:
      titleLine
        .exec(earlierReplies[index] ?? '')
        ?.slice(1)
        .find(Boolean)
        ?.trim() ?? '',
  }))

/** What most likely answers a message in its talk: «فریزش کنم؟» after «قورمه سبزی». */
export const likely: Answerer = (question) =>
  answerAbove(question, question.earlierReplies.length > 0 ? surely.further : surely.first)

function answerAbove(question: Question, least: number): Answer | undefined {
  const [best] = likelyAnswers(question.text, turnsOf(question))
  if (!best || best.chance < least) return undefined
  const { answer, title, topic } = best.entry
  // What is said further of a thing needs no title, and the talk is still about that thing.
  if ((topic && !title.includes(': ')) || leansOnLast(question)) return asFreeAsItHelps({ text: answer })
  return asFreeAsItHelps({
    text: answer.includes('\n') ? `**${title}**\n\n${answer}` : `**${title}**: ${answer}`,
    title,
  })
}

/** Whether an answer that was found otherwise is known to be for other questions. */
export function isUnlikely(question: Question, text: string): boolean {
  const found = likelyAnswers(question.text, turnsOf(question)).find(({ entry }) => text.endsWith(entry.answer))
  // «تلویزیونو زیاد میکنه» in a talk about a deaf father: what nothing else points to isn't meant.
  return found ? found.chance < 0.35 : question.earlierReplies.length > 0
}

/** Where it is that sure, it goes before what is found by name. */
export const mostLikely: Answerer = (question) =>
  answerAbove(question, question.earlierReplies.length > 0 ? surely.further : 0.93)
