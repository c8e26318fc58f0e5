import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { openApp } from '../helpers/open-app.ts'

const path = '/e2e/helpers/core-page.html'
const ready = (page: Page) => page.waitForFunction(() => window.core && window.core.authState() !== 'unknown')

test('a session lives through an expired token and a restart, and leaves nothing when it ends', async () => {
  const { page, backend } = await openApp({ path, signedIn: '09121112233' })
  await ready(page)
  await expect.poll(() => page.evaluate(() => window.core.authState())).toBe('signedIn')

  backend.clock.advance(60 * 60)
  const masked = await page.evaluate(async () => {
    const { api, asIs } = window.core
    const answers = await Promise.all(Array.from({ length: 10 }, () => api.get('/me', asIs)))
    return answers.map(({ data }) => (data.customer as { mobile_masked: string }).mobile_masked)
  })
  expect(masked).toEqual(Array(10).fill('0912***2233'))
  expect(backend.log.requests.filter((request) => request.path === '/auth/refresh')).toHaveLength(1)

  await page.reload()
  await ready(page)
  await expect.poll(() => page.evaluate(() => window.core.authState())).toBe('signedIn')
  await page.evaluate(() => window.core.home())
  await expect.poll(() => storedKeys(page)).toContain('vl.cache.me.home')
  const token = await page.evaluate(() => window.core.storedAccessToken())
  expect(token).toMatch(/^vla_/)
  await expect.poll(() => rawStorage(page)).not.toContain(token)

  await page.evaluate(() => window.core.signOut())
  await expect.poll(() => page.evaluate(() => window.core.authState())).toBe('signedOut')
  await expect.poll(() => page.evaluate(() => window.core.storedAccessToken())).toBeNull()
  expect((await storedKeys(page)).filter((key) => key.startsWith('vl.cache.me.'))).toEqual([])
})

test('after the browser has cleared its storage one can sign in again', async () => {
  const { page, backend, address } = await openApp({ path, signedIn: true })
  await ready(page)
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Storage.clearDataForOrigin', { origin: address, storageTypes: 'indexeddb' })
  const { challenge } = await page.evaluate(() => window.core.requestCode('09121112233'))
  const code = backend.codes.latest('09121112233')!
  await page.evaluate(([challenge, code]) => window.core.signIn(challenge, code), [challenge, code] as const)
  await expect.poll(() => page.evaluate(() => window.core.storedAccessToken())).toMatch(/^vla_/)
})

test('uploads tell how they go on, time out and can be cancelled', async () => {
  const { page, backend } = await openApp({ path })
  await ready(page)
  backend.script.add({ path: '/files/1', data: { done: true } })
  backend.script.add({ path: '/files/1', times: 2, delay: 5000 })
  const result = await page.evaluate(async () => {
    const { api, asIs } = window.core
    const body = new Uint8Array(500_000)
    const progress: number[] = []
    const { data } = await api.put('/files/1', body, asIs, { onSendProgress: (sent) => progress.push(sent) })
    const stop = new AbortController()
    const cancelled = api.put('/files/1', body, asIs, { signal: stop.signal }).catch((error) => error.kind)
    const slow = api.put('/files/1', body, asIs, { answerTimeout: 300 }).catch((error) => error.kind)
    setTimeout(() => stop.abort(), 100)
    return { data, sent: progress.at(-1), failures: await Promise.all([cancelled, slow]) }
  })
  expect(result).toEqual({ data: { done: true }, sent: 500_000, failures: ['CANCELLED', 'TIMEOUT'] })
})

test('a picture is kept for times without a connection', async () => {
  const { page, backend } = await openApp({ path })
  await ready(page)
  const address = await page.evaluate((path) => new URL(path, location.href).href, backend.files.add('<svg/>'))
  const show = () =>
    page.evaluate(async (address) => (await fetch(await window.core.pictures.fetch(address))).text(), address)
  await expect.poll(show).toBe('<svg/>')
  await page.reload()
  await ready(page)
  await page.route(address, (route) => route.abort())
  await expect.poll(show).toBe('<svg/>')
})

test('what nobody caught is reported, without the secrets in it', async () => {
  const { page, backend, errors } = await openApp()
  await page.waitForFunction(() => document.getElementById('root')?.hasChildNodes())
  await page.evaluate(() => void setTimeout(() => Promise.reject(new Error('lost vlr_123abc of 09121234567'))))
  const reports = () => backend.log.requests.filter(({ path }) => path === '/diagnostics/errors')
  await expect.poll(() => reports().length).toBe(1)
  expect(reports()[0]!.body).toMatchObject({ kind: 'crash', message: 'Error: lost [token] of [n]' })
  await expect.poll(() => errors.length).toBe(1)
  errors.length = 0
})

function storedKeys(page: Page): Promise<string[]> {
  return page.evaluate(() => Object.keys(localStorage))
}

/** All that a thief of the storage could read as text. */
function rawStorage(page: Page): Promise<string> {
  return page.evaluate(async () => {
    const texts = [JSON.stringify(localStorage)]
    for (const { name } of await indexedDB.databases()) {
      const database = await new Promise<IDBDatabase>((resolve) => {
        const request = indexedDB.open(name!)
        request.onsuccess = () => resolve(request.result)
      })
      for (const store of database.objectStoreNames) {
        const values = await new Promise<unknown[]>((resolve) => {
          const request = database.transaction(store).objectStore(store).getAll()
          request.onsuccess = () => resolve(request.result)
        })
        for (const value of values as { content?: ArrayBuffer }[]) {
          texts.push(JSON.stringify(value), new TextDecoder().decode(value.content))
        }
      }
    }
    return texts.join('\n')
  })
}
