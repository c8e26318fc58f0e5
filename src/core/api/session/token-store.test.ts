import { beforeEach, expect, test } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { asIs } from '#core/api/json.ts'
import {
  apiClientProvider,
  authStateProvider,
  jsonCacheProvider,
  sessionCounterProvider,
  tokenStoreProvider,
} from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { MemorySecureStore } from '#platform/secure-store.ts'
import { TokenSet } from './token-set.ts'

const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000)
const tokensJson = (access: string) => ({
  tokens: { access_token: access, refresh_token: `${access}-refresh`, access_expires_at: inSeconds(600).toISOString() },
})

let server: FakeServer
let secureStore: MemorySecureStore
let preferences: MemoryPreferences
let container: Container
beforeEach(() => {
  server = new FakeServer()
  secureStore = new MemorySecureStore()
  preferences = new MemoryPreferences()
  container = testContainer(server, { secureStore, preferences })
})
const api = () => container.read(apiClientProvider)
const tokens = () => container.read(tokenStoreProvider)
const signIn = async (access: string, lifetime = 600) => {
  await tokens().write(new TokenSet(access, `${access}-refresh`, inSeconds(lifetime)))
  await container.read(authStateProvider.notifier).markSignedIn()
}
/** An answer that comes when the test says so. */
const lateAnswer = (call: string) => {
  let give = (_: FakeAnswer) => {}
  const answer = new Promise<FakeAnswer>((resolve) => {
    give = resolve
  })
  const asked = new Promise<void>((resolve) => {
    server.on(call, () => {
      resolve()
      return answer
    })
  })
  return { asked, give }
}

test('ten calls with an expired token make one refresh', async () => {
  await signIn('old', 29)
  server.on('GET /me', answerWith({})).on('POST /auth/refresh', answerWith(tokensJson('new')))
  await Promise.all(Array.from({ length: 10 }, () => api().get('/me', asIs)))
  expect(server.received('POST /auth/refresh')).toHaveLength(1)
  expect(server.received('GET /me').map(({ headers }) => headers.Authorization)).toEqual(Array(10).fill('Bearer new'))
  expect(server.received('POST /auth/refresh')[0]).toMatchObject({ body: { refresh_token: 'old-refresh' } })
})

test('two tabs of a browser use each refresh token once', async () => {
  await signIn('old', 300)
  const otherTab = testContainer(server, { secureStore, preferences })
  await otherTab.read(tokenStoreProvider).read()
  server
    .on('POST /auth/refresh', answerWith(tokensJson('new')))
    .on('GET /me', ({ headers }) =>
      headers.Authorization === 'Bearer new' ? answerWith({}) : refuseWith('TOKEN_EXPIRED', 401),
    )
  await api().get('/me', asIs)
  await otherTab.read(apiClientProvider).get('/me', asIs)
  expect(server.received('POST /auth/refresh')).toHaveLength(1)
})

test('of two tabs that renew at the same moment, the one that comes too late takes the tokens of the other', async () => {
  await signIn('old', 0)
  const otherTab = testContainer(server, { secureStore, preferences })
  await otherTab.read(tokenStoreProvider).read()
  const refresh = lateAnswer('POST /auth/refresh')
  const late = otherTab.read(apiClientProvider).refreshTokens()
  await refresh.asked
  server.on('POST /auth/refresh', answerWith(tokensJson('new')))
  await api().refreshTokens()
  refresh.give(refuseWith('REFRESH_INVALID', 401))
  expect(await late).toMatchObject({ accessToken: 'new' })
  expect(secureStore.entries.get('vl.access')).toBe('new')
})

test('ten calls whose token the server calls expired, one after another, make one refresh', async () => {
  await signIn('old')
  server.on('POST /auth/refresh', answerWith(tokensJson('new'))).on('GET /me', async ({ headers, url }) => {
    await new Promise((resolve) => setTimeout(resolve, Number(url.searchParams.get('delay'))))
    return headers.Authorization === 'Bearer new' ? answerWith({}) : refuseWith('TOKEN_EXPIRED', 401)
  })
  await Promise.all(Array.from({ length: 10 }, (_, delay) => api().get('/me', asIs, { query: { delay } })))
  expect(server.received('POST /auth/refresh')).toHaveLength(1)
})

test('a token is sent as it is until half a minute before its end', async () => {
  await signIn('old', 31)
  server.on('GET /me', answerWith({}))
  await api().get('/me', asIs)
  expect(server.received('POST /auth/refresh')).toHaveLength(0)
})

test.each([
  ['a refusal for another reason', refuseWith('RATE_LIMITED', 429), 'old'],
  ['a success with another status than 200', { ...answerWith(tokensJson('new')), status: 201 }, 'old'],
  ['no answer', () => Promise.reject(new TransportFailure('TIMEOUT')), 'old'],
  ['an invalid refresh token', refuseWith('REFRESH_INVALID', 401, { message: 'تمام شد' }), undefined, 'تمام شد'],
  ['a blocked account', refuseWith('ACCOUNT_BLOCKED', 403, { message: 'مسدود' }), undefined, 'مسدود'],
])('a refresh that ends in %s', async (_, answer, kept, told = undefined) => {
  await signIn('old', 0)
  const reasons: string[] = []
  tokens().changes.listen(({ message }) => reasons.push(message))
  server.on('GET /config', answerWith({})).on('POST /auth/refresh', answer)
  await api().get('/config', asIs)
  expect(secureStore.entries.get('vl.access')).toBe(kept)
  expect(container.read(authStateProvider)).toBe(kept ? 'signedIn' : 'signedOut')
  expect(reasons).toEqual(told ? [told] : [])
  // Whoever is signed out by it still gets what guests get.
  expect(server.received('GET /config')[0]!.headers.Authorization).toBe(kept && 'Bearer old')
})

test('a refresh whose tokens cannot be read is told like any other failed call', async () => {
  await signIn('old', 0)
  server.on('GET /me', answerWith({})).on('POST /auth/refresh', answerWith({ tokens: {} }))
  await expect(api().get('/me', asIs)).rejects.toMatchObject({ name: 'ApiException', kind: 'UNKNOWN' })
  expect(secureStore.entries.get('vl.access')).toBe('old')
})

test('the stored session is found again, one with an unreadable expiry as expired', async () => {
  await signIn('access')
  secureStore.entries.delete('vl.session')
  const state = testContainer(server, { secureStore })
  expect(state.read(authStateProvider)).toBe('unknown')
  await expect.poll(() => state.read(authStateProvider)).toBe('signedIn')

  secureStore.entries.set('vl.access_expires', 'soon')
  const stored = await testContainer(server, { secureStore }).read(tokenStoreProvider).read()
  expect(stored).toMatchObject({ accessToken: 'access', sessionId: '', isExpired: true })
})

test('a secure store that cannot be read is emptied, a missing key is no failure', async () => {
  secureStore.entries.set('vl.device_id', 'abc')
  expect(await tokens().read()).toBeNull()
  expect(secureStore.entries.size).toBe(1)
  secureStore.read = () => Promise.reject(new Error('key lost'))
  expect(await testContainer(server, { secureStore }).read(tokenStoreProvider).read()).toBeNull()
  expect(secureStore.entries.size).toBe(0)
})

test('a full disk fails neither the sign-in nor the calls after a refresh', async () => {
  secureStore.write = () => Promise.reject(new Error('quota exceeded'))
  await signIn('old', 0)
  server.on('GET /me', answerWith({})).on('POST /auth/refresh', answerWith(tokensJson('new')))
  await api().get('/me', asIs)
  expect(server.received('GET /me')[0]!.headers.Authorization).toBe('Bearer new')
})

test('signing out leaves nothing of the user, also when the server cannot be reached', async () => {
  await signIn('access')
  preferences.entries.set('vl.theme_mode', 'light')
  await container.read(jsonCacheProvider).write('me.home', { wallet: 5 })
  await container.read(jsonCacheProvider).write('config', {})
  server.on('POST /auth/logout-all', () => Promise.reject(new TransportFailure('NETWORK')))
  await container.read(authStateProvider.notifier).signOut({ allDevices: true })
  expect([container.read(authStateProvider), container.read(sessionCounterProvider)]).toEqual(['signedOut', 2])
  expect([...preferences.entries.keys()]).toEqual(['vl.theme_mode', 'vl.cache.config'])
  expect(secureStore.entries.size).toBe(0)
})

test('when the phone has lost the tokens, the next start forgets their user; a guest keeps their copies', async () => {
  const restart = async () => {
    container = testContainer(server, { secureStore, preferences })
    container.read(authStateProvider)
    await expect.poll(() => container.read(authStateProvider)).toBe('signedOut')
    return container.read(jsonCacheProvider)
  }
  await signIn('access')
  await container.read(jsonCacheProvider).write('me.home', { wallet: 5 })
  await secureStore.deleteAll()
  const cache = await restart()
  expect(cache.read('me.home')).toBeNull()
  await cache.write('me.home', { slides: [] })
  expect((await restart()).read('me.home')).toEqual({ slides: [] })
})

// Answers that come after the session has changed.

test('a late refresh brings no tokens back after sign-out', async () => {
  await signIn('old', 0)
  const refresh = lateAnswer('POST /auth/refresh')
  const call = api()
    .get('/me', asIs)
    .catch(() => {})
  await refresh.asked
  await tokens().clear()
  refresh.give(answerWith(tokensJson('new')))
  await call
  expect(await tokens().read()).toBeNull()
  expect(secureStore.entries.size).toBe(0)
  expect(server.received('GET /me')[0]!.headers).not.toHaveProperty('Authorization')
})

test('a late refusal of the old session does not end the new one', async () => {
  await signIn('a', 0)
  const refresh = lateAnswer('POST /auth/refresh')
  const refreshing = api().refreshTokens()
  await refresh.asked
  await signIn('b')
  const me = lateAnswer('GET /me')
  const call = api().get('/me', asIs)
  await me.asked
  await signIn('c')
  refresh.give(refuseWith('REFRESH_INVALID', 401))
  me.give(refuseWith('SESSION_REVOKED', 401))
  await expect(call).rejects.toMatchObject({ kind: 'SESSION_REVOKED' })
  expect(await refreshing).toBeNull()
  expect(secureStore.entries.get('vl.access')).toBe('c')
  expect(container.read(authStateProvider)).toBe('signedIn')
})

test('a request of one user is never sent again with the token of the next', async () => {
  await signIn('a')
  const order = lateAnswer('POST /orders')
  const call = api().post('/orders', asIs)
  await order.asked
  await signIn('b')
  order.give(refuseWith('TOKEN_EXPIRED', 401))
  await expect(call).rejects.toMatchObject({ kind: 'TOKEN_EXPIRED' })
  expect(server.requests.map(({ call }) => call)).toEqual(['POST /orders'])
})

test.each([
  ['with a fresh token', 600],
  ['with one that is renewed for it', 29],
])('a sign-out that is cut short by the end of the application is one, %s', async (_, lifetime) => {
  server.on('POST /auth/refresh', answerWith(tokensJson('new')))
  await signIn('a', lifetime)
  const logout = lateAnswer('POST /auth/logout')
  void container.read(authStateProvider.notifier).signOut()
  await logout.asked
  expect(server.received('POST /auth/logout')[0]?.headers.Authorization).toMatch(/^Bearer (a|new)$/)
  const restarted = testContainer(server, { secureStore, preferences })
  restarted.read(authStateProvider)
  await expect.poll(() => restarted.read(authStateProvider)).toBe('signedOut')
})

test('a slow logout does not sign out whoever has signed in meanwhile', async () => {
  await signIn('a')
  const logout = lateAnswer('POST /auth/logout')
  const signingOut = container.read(authStateProvider.notifier).signOut()
  await logout.asked
  await signIn('b')
  logout.give(answerWith({}))
  await signingOut
  expect(secureStore.entries.get('vl.access')).toBe('b')
  expect(container.read(authStateProvider)).toBe('signedIn')
})

test('a slow first read does not undo a sign-in, and sign-out leaves no half-written keys', async () => {
  secureStore.entries
    .set('vl.access', 'a')
    .set('vl.refresh', 'r')
    .set('vl.access_expires', inSeconds(600).toISOString())
  const reading = tokens().read()
  const writing = tokens().write(new TokenSet('b', 'r2', inSeconds(600)))
  expect(await reading).toBeNull()
  expect(await tokens().read()).toMatchObject({ accessToken: 'b' })
  await Promise.all([writing, tokens().clear()])
  expect(secureStore.entries.size).toBe(0)
})
