import { expect, test } from 'vitest'
import { Container } from '#core/state/container.ts'
import { ApiException } from './api-exception.ts'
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

const refused = new ApiException('PRODUCT_UNAVAILABLE', '', { status: 409, isNamed: true })
const unanswered = new ApiException('TIMEOUT', '')

test.each([
  ['a refusal ends the key', [refused], false],
  ['after a lost answer only the same key can tell what became of the request', [unanswered, refused], true],
  ["a firewall's page is no refusal", [new ApiException('MAINTENANCE', '', { status: 503 })], true],
])('%s', (_, failures, staysSame) => {
  const attempt = new AttemptKey(new Container())
  const first = attempt.keyFor('10')
  for (const failure of failures) attempt.failed(attempt.keyFor('10'), failure)
  expect(attempt.keyFor('10') === first).toBe(staysSame)
})
