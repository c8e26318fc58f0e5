/*
 * Drives openStream through the real client against a fake server, from the stored token to the
 * error that the caller sees. Each test sets up its own server and container, calls ask, and then
 * looks at the requests received or at the token store.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from './fake-server.ts'
import { TransportFailure } from './http/http-transport.ts'
import { openStream } from './open-stream.ts'
import { apiClientProvider, tokenStoreProvider } from './providers.ts'
import { TokenSet } from './session/token-set.ts'

async function openChat() {
  const server = new FakeServer()
  const container = testContainer(server)
  const tokens = container.read(tokenStoreProvider)
  await tokens.write(new TokenSet('old', 'r', new Date(Date.now() + 600_000)))
  const ask = () =>
    openStream(container.read(apiClientProvider), '/ai/chat', { body: { text: 'سلام' }, type: 'text/event-stream' })
  return { server, tokens, ask, sent: () => server.received('POST /ai/chat') }
}

/**
 * The charset suffix is deliberate here: the wanted type is looked for within the header, so an
 * exact comparison would take this answer for a refusal.
 */
const stream = { status: 200, body: 'data: {}\n\n', headers: { 'Content-Type': 'text/event-stream; charset=utf-8' } }

test('the bytes are given as they come', async () => {
  const { server, ask, sent } = await openChat()
  server.on('POST /ai/chat', stream)
  expect(await new Response(await ask()).text()).toBe(stream.body)
  // The server has 45 seconds to begin its answer, but may then pause for ten minutes between two
  // pieces.
  expect(sent()[0]).toMatchObject({
    body: { text: 'سلام' },
    headers: { Accept: 'text/event-stream', Authorization: 'Bearer old' },
    sent: { answerTimeout: 45_000, pauseTimeout: 600_000 },
  })
})

test('a job whose token was refused goes out once more with a new one, since nothing has begun', async () => {
  const { server, ask, sent } = await openChat()
  const expiry = new Date(Date.now() + 600_000).toISOString()
  // The first request is refused; once a second one is counted the stream is given, so the job
  // succeeds only if it is sent again after the refresh.
  server
    .on('POST /ai/chat', () => (sent().length > 1 ? stream : refuseWith('TOKEN_EXPIRED', 401)))
    .on(
      'POST /auth/refresh',
      answerWith({ tokens: { access_token: 'new', refresh_token: 'r', access_expires_at: expiry } }),
    )
  expect(await new Response(await ask()).text()).toBe(stream.body)
  expect(sent().map(({ headers }) => headers.Authorization)).toEqual(['Bearer old', 'Bearer new'])
  server.on('POST /ai/chat', refuseWith('TOKEN_EXPIRED', 401))
  await expect(ask()).rejects.toMatchObject({ kind: 'TOKEN_EXPIRED' })
  // Two requests came from the first ask and two from this one: a second refusal is passed on
  // instead of starting another round.
  expect(sent()).toHaveLength(4)
})

test('a refusal says why, also when it ends the session; a call without an answer is a lost connection', async () => {
  const { server, tokens, ask } = await openChat()
  server.on('POST /ai/chat', refuseWith('INSUFFICIENT_BALANCE', 402, { message: 'اعتبار کم است' }))
  await expect(ask()).rejects.toMatchObject({ kind: 'INSUFFICIENT_BALANCE', status: 402, message: 'اعتبار کم است' })
  // A timeout is reported as NETWORK, while a cancelled call keeps its kind so that callers can
  // tell it apart. Both carry the same message.
  for (const [failure, kind] of [
    ['TIMEOUT', 'NETWORK'],
    ['CANCELLED', 'CANCELLED'],
  ] as const) {
    server.on('POST /ai/chat', () => Promise.reject(new TransportFailure(failure)))
    await expect(ask()).rejects.toMatchObject({ kind, message: 'اتصال برقرار نشد. دوباره تلاش کنید.' })
  }
  // Neither a refusal for lack of balance nor a lost connection signs the user out; the revoked
  // session below does empty the store.
  expect(await tokens.read()).not.toBeNull()
  server.on('POST /ai/chat', refuseWith('SESSION_REVOKED', 401))
  await expect(ask()).rejects.toMatchObject({ kind: 'SESSION_REVOKED' })
  expect(await tokens.read()).toBeNull()
})
