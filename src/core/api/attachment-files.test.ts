import { expect, test } from 'vitest'
import { attachmentFilesProvider } from './attachment-files.ts'
import { FakeServer, testContainer } from './fake-server.ts'
import { sessionCounterProvider } from './providers.ts'

const attachment = {
  path: '/support/attachments/42',
  name: '\u2066ticket shot (1).png\u2069',
  size: 5,
  mimeType: 'image/png',
}
const call = 'GET /support/attachments/42'

test('thumbnail and viewer share one download; a failed one is tried again, a kept one on demand', async () => {
  const server = new FakeServer().on(call, { status: 503, body: '' })
  const files = testContainer(server).read(attachmentFilesProvider)
  await expect(files.cachedAttachmentFile(attachment)).rejects.toMatchObject({ status: 503 })
  server.on(call, { status: 200, body: 'bytes' })
  const [first, second] = await Promise.all([
    files.cachedAttachmentFile(attachment),
    files.cachedAttachmentFile(attachment),
  ])
  expect([first === second, first.name, first.type, await first.text()]).toEqual([
    true,
    'ticket_shot_1_.png',
    'image/png',
    'bytes',
  ])
  await files.cachedAttachmentFile(attachment, { again: true })
  expect(server.requests).toHaveLength(3)
})

test('another user starts without the files of the one before', async () => {
  const server = new FakeServer().on(call, { status: 200, body: 'bytes' })
  const container = testContainer(server)
  await container.read(attachmentFilesProvider).cachedAttachmentFile(attachment)
  container.read(sessionCounterProvider.notifier).incrementSessionCounter()
  await container.read(attachmentFilesProvider).cachedAttachmentFile(attachment)
  expect(server.requests).toHaveLength(2)
})

test('a file keeps the name that the server sends, under its id while its address changes, until it is forgotten', async () => {
  const headers = { 'Content-Disposition': 'attachment; filename="reply 7.mp3"' }
  const server = new FakeServer()
  for (const path of ['/speech/a', '/speech/b']) server.on(`GET ${path}`, { status: 200, body: 'bytes', headers })
  const files = testContainer(server).read(attachmentFilesProvider)
  const fetch = (path: string) => files.cachedAttachmentFile({ ...attachment, id: '7', path })
  const first = await fetch('/speech/a')
  expect([first.name, await fetch('/speech/b')]).toEqual(['reply_7.mp3', first])
  files.forget('7')
  expect(await fetch('/speech/b')).not.toBe(first)
})
