import type { Context } from 'hono'
import { stream } from 'hono/streaming'
import { answerText } from '#backend/core/answers.ts'
import type { ReplyEvent } from './reply-job.ts'

const encoder = new TextEncoder()
const carriageReturn = 0x0d
/** One that goes on with a letter of several bytes. */
const isInLetter = (byte: number) => byte >= 0x80 && byte < 0xc0

/** Answers with events the way bad networks deliver them: cut within letters and within line ends. */
export function answerInPieces(c: Context, events: AsyncIterable<ReplyEvent>): Response {
  c.header('Content-Type', 'text/event-stream; charset=utf-8')
  c.header('Cache-Control', 'no-store')
  return stream(c, async (answer) => {
    for await (const [name, data] of events) {
      if (answer.aborted) return
      const bytes = encoder.encode(`event: ${name}\r\ndata: ${answerText(c, data)}\r\n\r\n`)
      const middle = Math.max(bytes.findLastIndex(isInLetter), 0)
      const end = bytes.lastIndexOf(carriageReturn) + 1
      await answer.write(bytes.slice(0, middle))
      await answer.write(bytes.slice(middle, end))
      await answer.write(bytes.slice(end))
    }
  })
}
