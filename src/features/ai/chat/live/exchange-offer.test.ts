/*
 * Checks the handshake with the provider against a stubbed `fetch`: what is sent, and which
 * addresses and answers make it fail. The stub is removed after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { exchangeOffer } from './exchange-offer.ts'

/**
 * Never aborted, so no exchange here is cancelled through it.
 */
const { signal } = new AbortController()
/**
 * The space in the model name shows that it is encoded into the query, as `luna+voice`.
 */
const ticketFor = (connectUrl: string) => ({ connectUrl, model: 'luna voice', secret: 's3', eventsChannel: 'e' })
const answerWith = (status: number, body: string | null) => {
  const fetch = vi.fn(async () => new Response(body, { status }))
  vi.stubGlobal('fetch', fetch)
  return fetch
}

afterEach(() => vi.unstubAllGlobals())

test('the provider gets the offer and the ticket’s secret, and gives its answer', async () => {
  const fetch = answerWith(201, 'answer')
  const answer = exchangeOffer(ticketFor('https://speech.test/calls'), 'offer', { stage: 'production', signal })
  expect(await answer).toBe('answer')
  const [address, sent] = fetch.mock.calls[0] as unknown as [URL, RequestInit]
  expect(address.href).toBe('https://speech.test/calls?model=luna+voice')
  expect(sent.headers).toEqual({ Authorization: 'Bearer s3', 'Content-Type': 'application/sdp' })
})

// The rows with 201 must fail over the address before anything is sent: plain HTTP passes only for
// a local host, and only in development.
test.each([
  ['http://speech.test/calls', 'production', 201],
  ['http://speech.test/calls', 'development', 201],
  ['http://localhost/calls', 'production', 201],
  ['https://speech.test/calls', 'production', 204],
  ['https://speech.test/calls', 'production', 401],
] as const)('no call comes about with %s in %s when the answer is %s', async (address, stage, status) => {
  // A `Response` with status 204 may not have a body, or its constructor throws.
  const fetch = answerWith(status, status === 204 ? null : 'text')
  const failure = status === 201 ? 'secure' : `provider handshake failed (${status})`
  await expect(exchangeOffer(ticketFor(address), 'offer', { stage, signal })).rejects.toThrow(failure)
  expect(fetch).toHaveBeenCalledTimes(status === 201 ? 0 : 1)
})
