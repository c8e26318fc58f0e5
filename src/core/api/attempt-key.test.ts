import { expect, test } from 'vitest'
import { Container } from '#core/state/container.ts'
import { AttemptKey } from './attempt-key.ts'
import { sessionCounterProvider } from './providers.ts'

test('a request keeps its key until it succeeds; another request or another user gets a new one', () => {
  const container = new Container()
  const attempt = new AttemptKey(container)
  const first = attempt.keyFor('10')
  expect(attempt.keyFor('10')).toBe(first)
  const keys = [first, attempt.keyFor('20'), attempt.keyFor('10')]
  attempt.succeeded()
  expect(attempt.isPending).toBe(false)
  keys.push(attempt.keyFor('10'))
  container.read(sessionCounterProvider.notifier).incrementSessionCounter()
  expect(attempt.isPending).toBe(false)
  keys.push(attempt.keyFor('10'))
  expect(new Set(keys).size).toBe(5)
})
