/*
 * Runs the attachment cache against a fake server and judges it by the number of requests that
 * arrive. One test covers failure, sharing and a forced reload on a single path, the other a
 * change of session.
 */
import { expect, test } from 'vitest'
import { FakeServer, testContainer } from '#core/api/fake-server.ts'
import { sessionCounterProvider } from '#core/api/providers.ts'
import { attachmentFilesProvider } from './attachment-files.ts'

const attachment = { path: '/support/attachments/42', name: 'ticket shot (1).png', size: 5, mimeType: 'image/png' }
const call = 'GET /support/attachments/42'

test('thumbnail and viewer share one download; a failed one is tried again, a kept one on demand', async () => {
  const server = new FakeServer().on(call, { status: 503, body: '' })
  const files = testContainer(server).read(attachmentFilesProvider)
  await expect(files.cachedAttachmentFile(attachment)).rejects.toMatchObject({ status: 503 })
  // The failed download has left the map by now, so the next call asks the server anew.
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
  // One request failed, one served both parallel calls, and `again` made the third.
  expect(server.requests).toHaveLength(3)
})

test('another user starts without the files of the one before', async () => {
  const server = new FakeServer().on(call, { status: 200, body: 'bytes' })
  const container = testContainer(server)
  await container.read(attachmentFilesProvider).cachedAttachmentFile(attachment)
  // The new count makes the provider build another AttachmentFiles with an empty map, hence a
  // second request for the same path.
  container.read(sessionCounterProvider.notifier).incrementSessionCounter()
  await container.read(attachmentFilesProvider).cachedAttachmentFile(attachment)
  expect(server.requests).toHaveLength(2)
})
