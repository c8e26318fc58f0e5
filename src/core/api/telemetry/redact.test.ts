import { expect, test } from 'vitest'
import { redactLogText } from './redact.ts'

test.each([
  ['token vla_abc123, vlr_9 and xvla_abc', 'token [token], [token] and xvla_abc'],
  ['header: bearer  abc.def-1', 'header: Bearer [token]'],
  ['ali.r+1@mail.example.com called 09121234567 at 1234', '[email] called [n] at 1234'],
])('"%s" leaves the phone without its secrets', (text, redacted) => {
  expect(redactLogText(text, ['vla_', 'vlr_'])).toBe(redacted)
})

test('an endless word is read at once', () => {
  const started = performance.now()
  redactLogText('a'.repeat(100_000), [])
  expect(performance.now() - started).toBeLessThan(2000)
})

test('without known token prefixes words stay', () => {
  expect(redactLogText('plain words', ['', ''])).toBe('plain words')
})
