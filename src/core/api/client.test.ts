import { beforeEach, expect, test } from 'vitest'
import type { Container } from '#core/state/container.ts'
import { answerWith, FakeServer, refuseWith, testContainer } from './fake-server.ts'
import { TransportFailure } from './http/http-transport.ts'
import { asIs } from './json.ts'
import { apiClientProvider, authStateProvider, secureStoreProvider, tokenStoreProvider } from './providers.ts'
import { TokenSet } from './session/token-set.ts'

let server: FakeServer
let container: Container
beforeEach(() => {
  server = new FakeServer()
  container = testContainer(server)
})
const api = () => container.read(apiClientProvider)
const signIn = (accessToken: string) =>
  container.read(tokenStoreProvider).write(new TokenSet(accessToken, 'refresh', new Date(Date.now() + 600_000)))

test('a call carries who asks, and gives data, meta and message', async () => {
  await signIn('access')
  server.on('GET /orders', {
    status: 200,
    body: { success: true, data: { a: 1 }, meta: { has_more: true }, message: 'سلام' },
  })
  const query = { page: 2, q: null }
  const answer = await api().get('/orders', asIs, { query })
  expect([answer.data, answer.hasMore, answer.message]).toEqual([{ a: 1 }, true, 'سلام'])
  expect(query).toEqual({ page: 2 })
  const [request] = server.requests
  expect(request!.url.search).toBe('?page=2')
  expect(request!.headers).toMatchObject({
    Authorization: 'Bearer access',
    Accept: 'application/json',
    'Accept-Language': 'fa',
    'X-Device-Id': '0'.repeat(32),
    'X-Request-Id': expect.stringMatching(/^[0-9a-f-]{36}$/),
  })
})

test.each([
  ['no body', { status: 200, body: '' }, 'UNKNOWN'],
  ['a list', { status: 200, body: '[]' }, 'UNKNOWN'],
  ['a success that is no boolean', { status: 200, body: { success: 'true' } }, 'UNKNOWN'],
  ['a success with an error status', { status: 404, body: { success: true } }, 'NOT_FOUND'],
])('%s is an error', async (_, answer, kind) => {
  server.on('GET /config', answer)
  await expect(api().get('/config', asIs)).rejects.toMatchObject({ kind, status: answer.status })
})

test('data that is no object reaches the parser as an empty one', async () => {
  server.on('GET /config', { status: 200, body: { success: true, data: [1] } })
  expect((await api().get('/config', asIs)).data).toEqual({})
})

test('an expired token is renewed once, and the same request sent again', async () => {
  await signIn('old')
  let orders = 0
  server
    .on('POST /orders', () => (++orders === 1 ? refuseWith('TOKEN_EXPIRED', 401) : answerWith({ id: '7' })))
    .on('POST /auth/refresh', answerWith({ tokens: newTokens('new') }))
  const form = new FormData()
  form.append('file', new Blob(['content']), 'a.txt')
  await api().post('/orders', asIs, { body: form, idempotencyKey: 'key-1' })

  const [first, second] = server.received('POST /orders')
  expect([first!.headers.Authorization, second!.headers.Authorization]).toEqual(['Bearer old', 'Bearer new'])
  expect([first!.headers['Idempotency-Key'], second!.headers['Idempotency-Key']]).toEqual(['key-1', 'key-1'])
  expect(first!.headers['X-Request-Id']).not.toBe(second!.headers['X-Request-Id'])
  const boundary = first!.headers['Content-Type']!.split('boundary=')[1]!
  expect(second!.headers['Content-Type']).toContain(boundary)
  expect(await (second!.sent.body as Blob).text()).toContain(boundary)
})

test('on a phone whose clock runs ahead, tokens are not renewed for every call', async () => {
  await signIn('old')
  server
    .on('GET /me', ({ headers }) =>
      headers.Authorization === 'Bearer old' ? refuseWith('TOKEN_EXPIRED', 401) : answerWith({}),
    )
    .on(
      'POST /auth/refresh',
      answerWith({ tokens: { ...newTokens('new'), access_expires_at: '2020-01-01T00:00:00Z' } }),
    )
  for (const _ of [1, 2, 3]) await api().get('/me', asIs)
  expect(server.received('POST /auth/refresh')).toHaveLength(1)
})

test('a token that is refused as expired again ends the call, not the session', async () => {
  await signIn('old')
  server
    .on('GET /me', refuseWith('TOKEN_EXPIRED', 401))
    .on('POST /auth/refresh', answerWith({ tokens: newTokens('new') }))
  await expect(api().get('/me', asIs)).rejects.toMatchObject({ kind: 'TOKEN_EXPIRED' })
  expect(server.received('GET /me')).toHaveLength(2)
  expect(await container.read(tokenStoreProvider).read()).toMatchObject({ accessToken: 'new' })
})

test('a call without the session neither refreshes nor ends it', async () => {
  await signIn('access')
  for (const code of ['TOKEN_EXPIRED', 'SESSION_REVOKED', 'AUTH_REQUIRED']) {
    server.on('POST /auth/otp/verify', refuseWith(code, 401))
    const call = api().post('/auth/otp/verify', asIs, { authenticated: false, body: { code: null } })
    await expect(call).rejects.toMatchObject({ kind: code })
  }
  expect(server.requests.map(({ call }) => call)).toEqual(Array(3).fill('POST /auth/otp/verify'))
  expect(server.requests[0]).toMatchObject({ body: { code: null }, headers: { 'Content-Type': 'application/json' } })
  expect(server.requests[0]!.headers).not.toHaveProperty('Authorization')
  expect(await container.read(tokenStoreProvider).read()).not.toBeNull()
})

test.each(['SESSION_REVOKED', 'ACCOUNT_BLOCKED', 'AUTH_REQUIRED'])('%s ends the session', async (code) => {
  await signIn('access')
  server.on('GET /me', refuseWith(code, 401))
  await expect(api().get('/me', asIs)).rejects.toMatchObject({ kind: code })
  expect(await container.read(tokenStoreProvider).read()).toBeNull()
})

test('a session that the server has ended is over, also when the phone cannot delete its tokens', async () => {
  await signIn('access')
  await container.read(authStateProvider.notifier).markSignedIn()
  container.read(secureStoreProvider).delete = () => Promise.reject(new Error('disk full'))
  server.on('GET /me', refuseWith('SESSION_REVOKED', 401))
  await expect(api().get('/me', asIs)).rejects.toMatchObject({ kind: 'SESSION_REVOKED' })
  expect(container.read(authStateProvider)).toBe('signedOut')
})

test('a call that gets no answer fails with its own request id', async () => {
  server.on('GET /config', () => {
    throw new TransportFailure('TIMEOUT')
  })
  const error = await api()
    .get('/config', asIs)
    .catch((error: unknown) => error)
  expect(error).toMatchObject({ kind: 'TIMEOUT', status: null, message: 'پاسخ سرور طول کشید. دوباره تلاش کنید.' })
  expect(error).toMatchObject({ requestId: server.requests[0]!.headers['X-Request-Id'] })
})

test('an answer that can’t be read is a failure that can be told', async () => {
  server.on('GET /config', answerWith({}))
  const parse = () => {
    throw new RangeError('odd')
  }
  await expect(api().get('/config', parse)).rejects.toMatchObject({
    kind: 'UNKNOWN',
    status: 200,
    cause: { message: 'odd' },
  })
})

function newTokens(access: string) {
  const expiry = new Date(Date.now() + 600_000).toISOString()
  return { access_token: access, refresh_token: 'next', access_expires_at: expiry, session_id: 's1' }
}
