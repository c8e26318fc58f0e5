import { expect, test } from 'vitest'
import { downloadExport, downloadFile, fileNameFromContentDisposition } from './download.ts'
import { answerWith, FakeServer, refuseWith, testContainer } from './fake-server.ts'
import { TransportFailure } from './http/http-transport.ts'
import { apiClientProvider, tokenStoreProvider } from './providers.ts'
import { TokenSet } from './session/token-set.ts'

async function signedInApi(server: FakeServer) {
  const container = testContainer(server)
  await container.read(tokenStoreProvider).write(new TokenSet('secret', 'r', new Date(Date.now() + 600_000)))
  return container.read(apiClientProvider)
}

test.each([
  ['/files/7', 'https://api.test/api/v1/files/7?size=small', 'Bearer secret'],
  ['/api/v1/files/7', 'https://api.test/api/v1/files/7?size=small', 'Bearer secret'],
  ['https://api.test/media/7', 'https://api.test/media/7?size=small', 'Bearer secret'],
  ['https://cdn.test/7?sig=1', 'https://cdn.test/7?sig=1&size=small', undefined],
  ['http://api.test/api/v1/files/7', 'http://api.test/api/v1/files/7?size=small', undefined],
])('the token for "%s" goes to the API’s own origin only', async (address, url, authorization) => {
  const server = new FakeServer()
  const api = await signedInApi(server)
  await downloadFile(api, address, { query: { size: 'small' } }).catch(() => {})
  const [request] = server.requests
  expect([request!.url.href, request!.headers.Authorization]).toEqual([url, authorization])
  if (!authorization) expect(request!.headers).toEqual({})
})

test('a file is given as it comes, a failure with what the server says', async () => {
  const server = new FakeServer()
    .on('GET /a', { status: 200, body: 'bytes' })
    .on('GET /b', refuseWith('RESTRICTED', 403))
  const api = await signedInApi(server)
  expect(await (await downloadFile(api, '/a')).content.text()).toBe('bytes')
  await expect(downloadFile(api, '/b')).rejects.toMatchObject({ kind: 'RESTRICTED', status: 403 })
  for (const [failure, kind] of [
    ['TIMEOUT', 'NETWORK'],
    ['CANCELLED', 'CANCELLED'],
  ] as const) {
    server.on('GET /c', () => Promise.reject(new TransportFailure(failure)))
    await expect(downloadFile(api, '/c')).rejects.toMatchObject({ kind })
  }
})

test('a file is asked for again with a new token when the old one was called expired', async () => {
  const expiry = new Date(Date.now() + 600_000).toISOString()
  const tokens = { access_token: 'new', refresh_token: 'r', access_expires_at: expiry }
  const server = new FakeServer()
    .on('GET /a', ({ headers }) =>
      headers.Authorization === 'Bearer new' ? { status: 200, body: 'bytes' } : refuseWith('TOKEN_EXPIRED', 401),
    )
    .on('POST /auth/refresh', answerWith({ tokens }))
  const api = await signedInApi(server)
  expect(await (await downloadFile(api, '/a')).content.text()).toBe('bytes')
})

test.each([
  [`attachment; filename="a.pdf"; filename*=UTF-8''%D9%82%D8%A8%D8%B6%20.pdf`, 'قبض .pdf'],
  [`attachment; filename*=UTF-8''100%.pdf; filename=plain.pdf`, 'plain.pdf'],
  ['attachment; filename = "a b.pdf" ; size=3', 'a b.pdf'],
  ['attachment; filename=""', null],
  [null, null],
])('the header %j names the file %j', (header, name) => {
  expect(fileNameFromContentDisposition(header)).toBe(name)
})

test.each([
  ['attachment; filename="a/b.docx"', 'a_b.pdf'],
  [undefined, 'resume.pdf'],
])('an export that comes with %s is called %s', async (header, name) => {
  const headers = header ? { 'Content-Disposition': header } : undefined
  const server = new FakeServer().on('GET /exports/7', { status: 200, body: new Blob(['%PDF']), headers })
  const file = await downloadExport(await signedInApi(server), '/exports/7', { name: 'resume', format: 'pdf' })
  expect([file.name, await file.text()]).toEqual([name, '%PDF'])
})

test('the sign-in page of a network is not taken for a file', async () => {
  const page = { status: 200, body: '<html>', headers: { 'Content-Type': 'text/html; charset=utf-8' } }
  const api = await signedInApi(new FakeServer().on('GET /a', page))
  await expect(downloadFile(api, '/a')).rejects.toMatchObject({ kind: 'NETWORK' })
})

test('nothing is not taken for an export', async () => {
  const api = await signedInApi(new FakeServer().on('GET /exports/7', { status: 200, body: '' }))
  const download = downloadExport(api, '/exports/7', { name: 'resume', format: 'docx' })
  await expect(download).rejects.toMatchObject({ kind: 'NETWORK' })
})
