import { expect, test } from 'vitest'
import { correctHeaders } from '#backend/correct-headers.ts'
import { openTestClient } from '#backend/test-client.ts'

const newMobile = '09351112233'

test('a refresh token works until the tokens it brought are used', async () => {
  const { call, signIn } = openTestClient()
  const { refresh_token } = await signIn(newMobile)
  const refresh = () =>
    call('POST', '/auth/refresh', { body: { refresh_token }, headers: { 'Accept-Language': undefined } })

  // Two answers are lost on the way to the phone.
  for (const _ of [1, 2]) expect((await refresh()).status).toBe(200)
  const { data } = await refresh()
  expect((await call('GET', '/me', { token: data.tokens.access_token })).status).toBe(200)
  expect(await refresh()).toMatchObject({ status: 401, code: 'REFRESH_INVALID' })
})

test('tells an expired, a revoked and an unknown token apart', async () => {
  const { backend, call, signIn } = openTestClient()
  const first = await signIn(newMobile)
  const second = await signIn(newMobile)
  const me = async (token: string) => (await call('GET', '/me', { token })).code

  await call('POST', '/auth/logout', { token: first.access_token })
  expect(await me(first.access_token)).toBe('SESSION_REVOKED')
  expect(await me(second.access_token)).toBeUndefined()
  backend.clock.advance(16 * 60)
  expect(await me(second.access_token)).toBe('TOKEN_EXPIRED')
  expect(await me('unknown')).toBe('AUTH_REQUIRED')
})

test('gives the same code again within a minute, then limits new ones', async () => {
  const { backend, call } = openTestClient()
  const request = () => call('POST', '/auth/otp/request', { body: { mobile: newMobile, policy_acceptance: true } })

  const first = await request()
  const again = await request()
  expect(again.data).toMatchObject({ challenge: first.data.challenge, code_reused: true })
  for (let sent = 1; sent < 5; sent += 1) {
    backend.clock.advance(61)
    expect((await request()).data.code_reused).toBe(false)
  }
  backend.clock.advance(61)
  expect(await request()).toMatchObject({ code: 'RATE_LIMITED', meta: { scope: 'mobile', retry_after: 3600 - 5 * 61 } })
})

test('a code that was guessed at too often is not given out again', async () => {
  const { call } = openTestClient()
  const request = () => call('POST', '/auth/otp/request', { body: { mobile: newMobile, policy_acceptance: true } })
  const { challenge } = (await request()).data
  const guess = async () => (await call('POST', '/auth/otp/verify', { body: { challenge, code: 'wrong' } })).code
  for (let tried = 0; tried < 5; tried += 1) expect(await guess()).toBe('OTP_INVALID')
  expect(await guess()).toBe('OTP_TOO_MANY_ATTEMPTS')
  expect((await request()).data.code_reused).toBe(false)
})

test('refuses and notes what a correct application never sends', async () => {
  const { backend, call } = openTestClient()
  const id = crypto.randomUUID()
  const wrong = [
    { headers: { 'X-Device-Id': 'ABC' } },
    { headers: { 'Accept-Language': 'en' } },
    { body: { mobile: 912, policy_acceptance: true } },
    { body: { mobile: newMobile, policy_acceptance: true, extra: 1 } },
    { headers: { 'X-Request-Id': id }, body: { mobile: newMobile, policy_acceptance: true } },
    { headers: { 'X-Request-Id': id }, body: { mobile: newMobile, policy_acceptance: true } },
  ]
  const answers = []
  for (const options of wrong) answers.push((await call('POST', '/auth/otp/request', options)).status)
  expect(answers).toEqual([400, 400, 400, 400, 200, 400])
  expect(backend.faults).toHaveLength(5)
})

test('what a guest made belongs to whoever signs in on that phone', async () => {
  const { backend, signIn } = openTestClient()
  const guest = backend.owners.of(undefined, correctHeaders()['X-Device-Id']!)
  await signIn(newMobile)
  expect(guest.customer?.mobile).toBe(newMobile)
})

test('a lost phone that was signed out from another one gets no messages any more', async () => {
  const { backend, call, signIn } = openTestClient()
  const heard: string[] = []
  for (const phone of ['lost', 'own']) {
    const { access_token: token } = await signIn(newMobile)
    await call('PUT', '/me/push-token', { token, body: { token: phone, provider: 'fcm' } })
    const messages = await backend.fetch(new Request(`http://localhost/backend/push/${phone}`))
    const lines = messages.body!.pipeThrough(new TextDecoderStream())
    void lines.pipeTo(new WritableStream({ write: (line) => void (line.startsWith('data:') && heard.push(phone)) }))
    if (phone === 'lost') continue
    const { data } = await call('GET', '/me/sessions', { token })
    await call('DELETE', `/me/sessions/${data.sessions[1].id}`, { token })
  }
  backend.push.send(backend.accounts.byMobile(newMobile)!, { data: { type: 'order.completed' } })
  await expect.poll(() => heard).toEqual(['own'])
})
