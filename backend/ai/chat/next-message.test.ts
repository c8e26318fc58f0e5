import { expect, test } from 'vitest'
import type { ChatMessage } from './conversations.ts'
import { talkOf } from './next-message.ts'

/** Of the user and the assistant in turn; what isn't said is an answer that failed. */
const talk = (...texts: string[]) =>
  texts.map((text, index) => ({ role: index % 2 ? 'assistant' : 'user', text, files: [] }) as unknown as ChatMessage)

test.each([
  ['2027-03-19T21:00:00Z', 'شنبه ۲۹ اسفند ۱۴۰۵', 'یکشنبه ۱ فروردین ۱۴۰۶', 1],
  ['2027-03-20T21:00:00Z', 'یکشنبه ۱ فروردین ۱۴۰۶', 'دوشنبه ۲ فروردین ۱۴۰۶', 365],
])('at %s it is told what day is today and tomorrow, and how far Nowruz is', (time, today, tomorrow, days) => {
  const { instructions } = talkOf(talk('عید کی است؟'), Date.parse(time))
  expect(instructions).toContain(`Today is ${today} `)
  expect(instructions).toContain(`tomorrow is ${tomorrow}.`)
  expect(instructions).toContain(`Days until Nowruz: ${days}.`)
})

test('in a long talk, what users have told about themselves at its beginning isn’t lost', () => {
  const wishes = Array.from({ length: 19 }, (_, index) => [`خواستهٔ ${index}`, 'چشم'])
  const { instructions, messages } = talkOf(talk('زانویم درد می‌کند', 'باشد', ...wishes.flat(), 'حالا؟'), 0)
  expect(instructions).toContain('- زانویم درد می‌کند')
  expect(messages.length).toBeLessThanOrEqual(31)
  expect(messages[0]!.role).toBe('user')
  expect(messages.at(-1)!.text).toBe('حالا؟')
})

test('a question whose answer failed goes along with the next, so that both speak in turn', () => {
  const { messages } = talkOf(talk('سلام', 'سلام!', 'گوجه ندارم', '', 'شام چه بپزم؟'), 0)
  expect(messages.map(({ text }) => text)).toEqual(['سلام', 'سلام!', 'گوجه ندارم\n\nشام چه بپزم؟'])
})
