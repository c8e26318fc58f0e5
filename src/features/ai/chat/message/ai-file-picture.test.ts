/*
 * Checks how aiFilePictureProvider gets and keeps a picture: an API request names an address, a
 * second request downloads it, and the result is a source for an image. The tests run against a
 * fake server and cover reuse within a session, the fallback to the plain address, and recovery
 * after a failure.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { aiFilePictureProvider } from './ai-file-picture.ts'

/**
 * Gives a new signature with each answer, s=1, then s=2, so a cache that went by address would
 * miss.
 */
function startServer() {
  const server = new FakeServer()
  let signature = 0
  server.on('GET /ai/files/f1', () => answerWith({ url: `https://files.test/cat.png?s=${++signature}` }))
  server.on('GET /cat.png', { status: 200, body: new Blob(['cat']) })
  return server
}

test('a picture is downloaded once a session, though its address changes', async () => {
  const server = startServer()
  const container = testContainer(server)
  const first = await container.load(aiFilePictureProvider('f1'))
  expect(await (await fetch(first)).text()).toBe('cat')
  expect(await container.load(aiFilePictureProvider('f1'))).toBe(first)
  expect(server.received('GET /cat.png')).toHaveLength(1)
  // The file's host must not receive headers meant for the API.
  expect(server.received('GET /cat.png')[0]!.headers).toEqual({})

  // Signing in begins another session: the picture is loaded anew, and the old blob address is
  // revoked, which is why fetching it fails below.
  await container.read(authStateProvider.notifier).markSignedIn()
  expect(await container.load(aiFilePictureProvider('f1'))).not.toBe(first)
  await expect(fetch(first)).rejects.toThrow()
})

test('a host that lets no script read its pictures still shows them', async () => {
  // A TransportFailure stands for a host whose pictures can be shown but not read; the provider
  // then answers with the address itself.
  const server = startServer().on('GET /cat.png', () => Promise.reject(new TransportFailure('NETWORK')))
  expect(await testContainer(server).load(aiFilePictureProvider('f1'))).toBe('https://files.test/cat.png?s=1')
})

test('a picture that is gone fails, and can be asked for again', async () => {
  // A status other than 200 is an ordinary error and gets no such fallback, so the load fails.
  const server = startServer().on('GET /cat.png', { status: 503, body: '' })
  const container = testContainer(server)
  await expect(container.load(aiFilePictureProvider('f1'))).rejects.toThrow()
  server.on('GET /cat.png', { status: 200, body: new Blob(['cat']) })
  // A blob address proves that the reload downloaded the picture and didn't repeat the kept
  // failure.
  expect(await container.reload(aiFilePictureProvider('f1'))).toMatch(/^blob:/)
})
