import { related } from '#backend/ai/hub/knowledge/nearest.ts'
import { type Answerer, bodyIn } from './answer.ts'
import { subjectOf, wishIn } from './going-on.ts'
import { knownArticle } from './known-articles.ts'

const places: readonly (readonly [said: string, place: number])[] = [
  ['اولی|اولیه|یکمی', 0],
  ['دومی', 1],
  ['سومی', 2],
  ['چهارمی', 3],
  ['آخری|اخری', -1],
]

/** What an answer has offered, one after the other: the lines of a list, else «آوا، باران، …». */
function offeredIn(reply: string): string[] {
  const text = bodyIn(reply)
  const lines = [...text.matchAll(/^(?:-|[\d۰-۹]+\.) (?:\*\*)?([^*:؛،\n]+)/gmu)].map(([, line]) => line!)
  return (lines.length > 1 ? lines : text.split(/[،؛:\n]/)).map((one) => one.trim()).filter(Boolean)
}

/** «دستور همون اولی رو بده»: names what an earlier answer has offered. */
export const oneOfOffered: Answerer = (question) => {
  const reply = question.earlierReplies.at(-1)
  if (!reply) return undefined
  for (const [said, place] of places) {
    const pointing = new RegExp(`(?<!\\p{L})(?:(?:همون|همان|اون|آن) )?(?:${said})(?:‌?ا?ش)?(?!\\p{L})`, 'u')
    const offered = pointing.test(question.text) && offeredIn(reply).at(place)
    if (offered) return knownArticle({ ...question, text: question.text.replace(pointing, offered) })
  }
}

const another =
  /^(?:(?:یه|یک|چند تا|چندتا|چند|سه تا|دو تا) ?(?:چیز|مورد|نمونه|پیشنهاد|متن|غذای?|اسم|جوک|تای?)? ?(?:دیگه|دیگر)(?:‌?ای)?|(?:یکی|چیز) (?:دیگه|دیگر)|بعدی|بازم?)(?: هم)?(?: بگو| بده| پیشنهاد بده| بنویس)?[؟?!.\s]*$/u

/** «یه چیز دیگه بگو»: the next best answer to what was asked before. */
export const anotherAnswer: Answerer = (question) => {
  const { text, earlierMessages, earlierReplies } = question
  const before = another.test(text.trim())
    ? earlierMessages.findLast((one) => !another.test(one.trim()) && !wishIn(one))
    : undefined
  // Some have a second one: «یه جوک دیگه».
  const second = before && knownArticle({ ...question, text: `یه ${subjectOf(question)} دیگه` })
  if (second && !isToldIn(earlierReplies, second.title ?? '')) return second
  const next = before && related(before).find(({ title, score }) => score > 0.62 && !isToldIn(earlierReplies, title))
  return next ? { text: `**${next.title}**\n\n${next.text}`, title: next.title, isFree: true } : undefined
}

const isToldIn = (replies: readonly string[], title: string) =>
  replies.some(
    (reply) => reply.includes(`**${title}**`) || reply.includes(`«${title}»`) || reply.includes(`# ${title}`),
  )
