/*
 * Checks how ComposerAttachments uploads, limits, removes, hands over and keeps files, against a
 * fake server and the real toast queue. Pages opened with `openPage` share one container, which is
 * how the tests see a draft pass from one page to the next. Undo is tested through the action of
 * the latest toast.
 */
import { beforeEach, expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { attachmentPreviewCacheProvider } from '../attachment-preview-cache.ts'
import { ComposerAttachments, isUploading } from './composer-attachments.ts'

const upload = 'POST /ai/files'
/**
 * An upload answer with one record for each id, in that order; the controller matches records to
 * files by their index.
 */
const records = (...ids: string[]) => answerWith({ files: ids.map((id) => ({ id })) })

let server: FakeServer
let container: Container
let attachments: ComposerAttachments

beforeEach(() => {
  toastQueue.subscribe(() => {})
  server = new FakeServer().on(upload, records('1', '2', '3', '4', '5'))
  container = testContainer(server)
  attachments = openPage()
})

/**
 * Pages with the same place share a draft. The default is the place of a chat that has no
 * conversation yet.
 */
function openPage(place = 'new') {
  const page = new ComposerAttachments(container, place)
  page.open()
  return page
}

const files = (...names: string[]) => names.map((name) => new File(['x'], name))
const names = () => attachments.state.files.map(({ file }) => file.name)
const toasts = () => toastQueue.state.map(({ message }) => message).join('\n')

test('files go up together; one that gets no record has failed', async () => {
  // There are fewer records than files, so the third file finds nothing at its index and counts as
  // failed.
  server.on(upload, records('1', ''))
  const adding = attachments.addComposerFiles(files('a.PNG', 'b.pdf', 'c.txt'))
  // Looked at before the upload is awaited: the files are in the list at once, with neither a
  // record nor a failure.
  expect(attachments.state.files.every(isUploading)).toBe(true)
  await adding
  expect(attachments.state.files.map(({ uploaded, failed }) => [uploaded?.id, failed])).toEqual([
    ['1', false],
    [undefined, true],
    [undefined, true],
  ])
  // The three files went up in one request, so its form holds them all. Their types are expected
  // although `files` creates them without one.
  const { body, headers } = server.received(upload)[0]!.sent
  const form = await new Response(body, { headers }).formData()
  expect((form.getAll('files[]') as File[]).map(({ type }) => type)).toEqual([
    'image/png',
    'application/pdf',
    'text/plain',
  ])
  expect(container.read(attachmentPreviewCacheProvider).sourceOf('1')).toMatch(/^blob:/)
})

test('five files fit, none of them larger than 20 MB', async () => {
  // An own `size` property hides the one that File inherits, so a large file can be tested without
  // its bytes.
  const sized = (name: string, size: number) => Object.defineProperty(files(name)[0]!, 'size', { value: size })
  const limit = 20 * 1024 * 1024
  // The limit itself still fits; one byte more is refused with a toast that names the file.
  await attachments.addComposerFiles([sized('fits.pdf', limit), sized('large.pdf', limit + 1)])
  expect([names(), toasts()]).toEqual([['fits.pdf'], expect.stringContaining('large.pdf')])
  // One file is held, so there is room for four: the fifth of these is cut off.
  await attachments.addComposerFiles(files('1.txt', '2.txt', '3.txt', '4.txt', '5.txt'))
  expect(names()).toEqual(['fits.pdf', '1.txt', '2.txt', '3.txt', '4.txt'])
  // Five files are held and the room is 0, so this says so and returns before a source is asked
  // for.
  await attachments.openAttachmentSheet()
  expect(toasts()).toContain('حداکثر 5 فایل را می‌توانید پیوست کنید.')
})

test('a refused upload leaves the files to be sent again or removed, which one tap undoes', async () => {
  server.on(upload, refuseWith('VALIDATION_FAILED', 422, { message: 'فایل خراب است.' }))
  await attachments.addComposerFiles(files('a.pdf'))
  expect([attachments.state.files[0]?.failed, toasts()]).toEqual([true, expect.stringContaining('فایل خراب است.')])
  server.on(upload, records('1'))
  // The retried file keeps its id and its place in the list, so the record lands in the same
  // entry.
  await attachments.retry(attachments.state.files[0]!)
  expect(attachments.state.files).toMatchObject([{ failed: false, uploaded: { id: '1' } }])
  await attachments.addComposerFiles(files('b.pdf'))
  attachments.remove(attachments.state.files[0]!.id)
  expect(names()).toEqual(['b.pdf'])
  // Undo puts the file back where it was, before b.pdf, and not at the end.
  toastQueue.state.at(-1)?.action?.onPress()
  expect(names()).toEqual(['a.pdf', 'b.pdf'])
})

test('a photo that is brought back while it was still on its way arrives all the same', async () => {
  const adding = attachments.addComposerFiles(files('a.jpg'))
  // The upload goes on, but its record finds no entry to settle in. Undo brings back the entry as
  // it was on removal, still uploading, which is why it has to be sent again.
  attachments.remove(attachments.state.files[0]!.id)
  await adding
  toastQueue.state.at(-1)?.action?.onPress()
  await expect.poll(() => attachments.state.files).toMatchObject([{ uploaded: { id: '1' } }])
})

test('what a failed message took along returns, but not to another user', async () => {
  await attachments.addComposerFiles(files('a.pdf', 'b.pdf'))
  // `take` gives the records and empties the visible list, but keeps the files aside for
  // `bringBack`.
  expect([attachments.take().map(({ id }) => id), names()]).toEqual([['1', '2'], []])
  attachments.bringBack()
  expect(names()).toEqual(['a.pdf', 'b.pdf'])
  // Taken once more, so that the files are on their way while the user changes.
  attachments.take()
  const auth = container.read(authStateProvider.notifier)
  await auth.markSignedIn('sara')
  await auth.signOutLocally()
  await auth.markSignedIn('reza')
  attachments.bringBack()
  expect(openPage().state.files).toEqual([])
})

test('photos are there again in the next page, until the server has the message that they belong to', async () => {
  await attachments.addComposerFiles(files('a.jpg'))
  attachments.close()
  attachments = openPage()
  expect([names(), openPage('other').state.files]).toEqual([['a.jpg'], []])
  attachments.take()
  // A message that is still on its way leaves its files in the draft: a page opened now shows them
  // again.
  expect(openPage().state.files).toHaveLength(1)
  // Now the server has the message. The files leave the draft, which itself moves from the new
  // chat to conversation c1.
  attachments.letGo('c1')
  expect(openPage().state.files).toEqual([])
})
