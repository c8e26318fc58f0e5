/*
 * Runs BackendHost behind a real Node server, since broken connections and open push streams
 * cannot be seen by calling the back end directly. Each test gets its own server from serve, works
 * on it over HTTP or through host.current, and leaves the closing to afterEach.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, expect, test } from 'vitest'
import { correctHeaders } from './correct-headers.ts'
import { createBackend } from './create-backend.ts'
import { BackendHost } from './host.ts'

/**
 * Filled by serve. The splice below empties it while closing, so no server is closed a second time
 * after the next test.
 */
const closers: (() => void)[] = []
afterEach(() => {
  for (const close of closers.splice(0)) close()
})

async function serve() {
  const host = new BackendHost(createBackend)
  const server = createServer((request, response) => host.handle(request, response))
  // Port 0 lets the system pick a free one; it is known only once the server listens, hence the
  // wait.
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve))
  closers.push(() => {
    // Looks up the current back end at closing time, so after a reload or reset the newest one is
    // stopped; the host has stopped those before it.
    host.current.stop()
    // Push streams stay open, and close alone would wait for them.
    server.closeAllConnections()
    server.close()
  })
  return { host, address: `http://localhost:${(server.address() as AddressInfo).port}` }
}

function requestCode(address: string, mobile: string) {
  return fetch(`${address}/api/v1/auth/otp/request`, {
    method: 'POST',
    headers: correctHeaders(),
    body: JSON.stringify({ mobile, policy_acceptance: true }),
  })
}

test('a connection breaks before anything is done, or after all is done', async () => {
  const { host, address } = await serve()
  const path = '/auth/otp/request'
  host.current.script.add({ path, drop: 'request' })
  await expect(requestCode(address, '09350000001')).rejects.toThrow()
  // No code exists, so the request was cut off before the back end acted on it.
  expect(host.current.codes.latest('09350000001')).toBeUndefined()

  host.current.script.add({ path, drop: 'answer' })
  await expect(requestCode(address, '09350000002')).rejects.toThrow()
  // The caller saw the same failure, yet the code was made. The 200 that follows shows that a
  // scripted drop is spent after one request.
  expect(host.current.codes.latest('09350000002')).toMatch(/^\d{6}$/)
  expect((await requestCode(address, '09350000002')).status).toBe(200)
})

test('messages reach the phones of their customer only', async () => {
  const { host, address } = await serve()
  const { accounts, push } = host.current
  push.register('phone-a', accounts.create('09350000001'))
  push.register('phone-b', accounts.create('09350000002'))
  const streams = await Promise.all(['phone-a', 'phone-b'].map((token) => fetch(`${address}/backend/push/${token}`)))
  const readers = streams.map((stream) => stream.body!.pipeThrough(new TextDecoderStream()).getReader())

  // Something comes at once, or Firefox never takes the stream for open.
  await Promise.all(readers.map((reader) => reader.read()))
  push.send(accounts.byMobile('09350000001')!, { data: { type: 'for a' } })
  push.send(accounts.byMobile('09350000002')!, { data: { type: 'for b' } })
  // The opening chunk was read above, so this is the first message. Had "for a" gone to both
  // phones, phone-b would read it first and the comparison would fail.
  const heard = await Promise.all(readers.map((reader) => reader.read()))
  expect(heard.map(({ value }) => value?.trim())).toEqual([
    'data: {"data":{"type":"for a"}}',
    'data: {"data":{"type":"for b"}}',
  ])
})

test('changed code keeps people signed in, a reset does not', async () => {
  const { host } = await serve()
  const customer = host.current.accounts.create('09350000001')
  const session = host.current.accounts.openSession(customer, { platform: 'android', name: 'A', appVersion: '1' })
  const { access_token } = host.current.accounts.issueTokens(session)

  // A reload hands the earlier back end to the new one, which is how the token stays valid; a
  // reset starts without it.
  host.reload(createBackend)
  expect(host.current.accounts.authenticate(`Bearer ${access_token}`).customer.mobile).toBe('09350000001')
  host.reset()
  expect(() => host.current.accounts.authenticate(`Bearer ${access_token}`)).toThrow()
})
