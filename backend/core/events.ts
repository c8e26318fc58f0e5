import type { Context } from 'hono'
import { streamSSE } from 'hono/streaming'
import { answerText, type Json } from './answers.ts'
import type { Clock } from './clock.ts'

type SendEvent = (name: string, data: Json) => Promise<void>

/** Answers with events, one after the other, until `write` is through. */
export function answerEvents(c: Context, write: (send: SendEvent) => Promise<void>): Response {
  return streamSSE(c, (stream) => write((event, data) => stream.writeSSE({ event, data: answerText(c, data) })))
}

/** A text in pieces, the way somebody writes it; a long one takes no more than three seconds. */
export async function* growingText(clock: Clock, text: string): AsyncGenerator<string> {
  const words = text.split(/(?<=\s)(?=\S)/)
  const size = Math.ceil(words.length / 60)
  for (let index = 0; index < words.length; index += size) {
    yield words.slice(index, index + size).join('')
    await new Promise<void>((resolve) => clock.after(0.05, resolve))
  }
}
