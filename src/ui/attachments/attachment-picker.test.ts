/*
 * Drives the picker with a mocked file dialog and reads the outcome from the returned files and
 * the toast queue. The rules name no image format, so the source is 'file' without a question to
 * the user.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { toastQueue } from '#core/toast-queue.ts'
import { pickers } from '#platform/pickers.ts'
import { showRemoved } from '#ui/overlays/toast.ts'
import { AttachmentPicker } from './attachment-picker.ts'

toastQueue.subscribe(() => {})
const files = vi.spyOn(pickers, 'files')
/**
 * One kilobyte is 1024 bytes, so a file of 1025 is just too large, while the usual 10 fit.
 */
const rules = { maxFiles: 3, maxKilobytes: 1, formats: ['pdf'] }
const file = (name: string, size = 10) => new File(['x'.repeat(size)], name)
afterEach(() => {
  while (toastQueue.current) toastQueue.remove(toastQueue.current.id)
})

test('one notice names every file that was not taken', async () => {
  files.mockResolvedValueOnce([file('a.pdf'), file('b.exe'), file('c.pdf', 1025), file('d.pdf'), file('e.pdf')])
  // With one of three places taken, two are left: a.pdf and d.pdf fill them, b.exe and c.pdf are
  // refused, and e.pdf brings the line about the limit.
  const picked = await AttachmentPicker.pick(rules, 1)
  expect(picked.map(({ name }) => name)).toEqual(['a.pdf', 'd.pdf'])
  const lines = toastQueue.current?.message.split('\n') ?? []
  expect([lines.length, lines[0]?.includes('b.exe'), lines[1]?.includes('c.pdf'), lines[2]]).toEqual([
    3,
    true,
    true,
    'حداکثر 3 فایل می‌توانید پیوست کنید.',
  ])
})

test('a full list asks for nothing, a failing picker is told', async () => {
  // The rejection stays queued through the first pick, which returns before it opens a dialog, and
  // is used up by the second.
  files.mockClear().mockRejectedValueOnce(new Error('denied'))
  expect(await AttachmentPicker.pick(rules, 3)).toEqual([])
  expect([files.mock.calls.length, toastQueue.current?.tone]).toEqual([0, 'warning'])
  toastQueue.remove(toastQueue.current!.id)
  expect(await AttachmentPicker.pick(rules)).toEqual([])
  expect(toastQueue.current?.message).toBe('انتخاب فایل انجام نشد.')
})

test.each([
  [2, true],
  [1, false],
])('with %i files added where two fit, a removed one can come back: not %s', async (count, isGone) => {
  showRemoved('حذف شد.', () => {})
  files.mockResolvedValueOnce([file('a.pdf'), file('b.pdf')].slice(0, count))
  await AttachmentPicker.pick(rules, 1)
  expect(toastQueue.current?.isLeaving).toBe(isGone)
})
