import type { Json } from '#backend/core/answers.ts'
import type { ChatFile } from '../chat-files.ts'

/** What is said to a message. */
export interface Answer {
  text: string
  /** It helps little, says why nothing came of it, or is for an emergency. */
  isFree?: boolean
  /** Of a conversation that begins with it; else the question's first words. */
  title?: string
  followUps?: readonly string[]
  /** Something to know, without an action. */
  insight?: string
  /** SVG that is sent before the text. */
  picture?: string
  /** Web pages that the text was written from. */
  sources?: readonly Json[]
}

export interface Question {
  text: string
  files: readonly ChatFile[]
  /** What was said before it, the latest last. */
  earlierReplies: readonly string[]
  earlierFiles: readonly ChatFile[]
  earlierMessages: readonly string[]
  /** The time now. */
  now: Date
}

/** Gives an answer where it surely has one. */
export type Answerer = (question: Question) => Answer | undefined

export const free = (text: string): Answer => ({ text, isFree: true })

/** How a reply begins that has no answer (`unknown.ts`). */
export const knowsNothing = /^(?:ببخشید، |متأسفم، روزهای سختی|می‌فهمم، آسان نیست|در کار دارو و درمان نظر)/

/** How an answer from the knowledge here begins. */
export const titleLine = /^(?:\*\*([^*\n]+)\*\*:?|### (.+)|[^«\n]*دربارهٔ «([^»]+)» است:)\s*/

/** What a reply says, without its title and what is said about the answer itself. */
export const bodyIn = (reply: string): string => reply.replace(titleLine, '').trim()

export const titled = (title: string, text: string): string =>
  text.includes('\n') ? `**${title}**\n\n${text}` : `**${title}**: ${text}`

/** More often right than wrong. */
export const perhaps = (title: string, text: string): Answer =>
  free(`شاید این به کارتان بیاید؛ دربارهٔ «${title}» است:\n\n${text}`)

export const quoted = (text: string): string => text.trim().replace(/^/gm, '> ')

/** Short enough to be named in a sentence. */
export const inShort = (text: string): string => {
  const line = text.trim().replace(/\s+/g, ' ')
  return line.length <= 60 ? line : `${line.slice(0, line.lastIndexOf(' ', 60))}…`
}
