import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { uploadReadyDocument } from './upload-ready-document.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const document = (status: string, rest: JsonMap = {}) => answerWith({ document: { id: 'd1', status, ...rest } })

function open(...reads: JsonMap[]) {
  const server = new FakeServer()
    .on('POST /ai/documents', document('uploaded'))
    .on('GET /ai/documents/d1', () => answerWith({ document: { id: 'd1', ...reads.shift() } }))
  const stages: string[] = []
  const upload = (file = new File(['متن'], 'a.PDF'), maxMb = 1) =>
    uploadReadyDocument(testContainer(server), file, {
      types: ['pdf'],
      maxMb,
      onStage: (text) => stages.push(text),
      signal: new AbortController().signal,
    })
  return { server, upload, stages }
}

test('a file is waited for until it can be read', async () => {
  const { upload, stages } = open({ status: 'extracting' }, { status: 'ready', page_count: 3 })
  const ready = upload()
  await vi.advanceTimersByTimeAsync(5000)
  expect(await ready).toMatchObject({ id: 'd1', pageCount: 3 })
  expect(stages).toEqual(['در حال آپلود…', 'آپلود شد', 'در حال استخراج متن'])
})

test.each([
  ['its reason', { status: 'failed', failure: { message: 'رمز دارد' } }, 'رمز دارد'],
  ['the usual text', { status: 'expired' }, 'فایل خوانده نشد.'],
])('a file that comes to nothing ends the wait with %s', async (_, read, message) => {
  const { upload } = open(read)
  const failed = expect(upload()).rejects.toMatchObject({ message, outcomeCode: 'document_failed' })
  await vi.advanceTimersByTimeAsync(5000)
  await failed
})

test('what can be seen beforehand is never sent: another format, too large a file, one that has vanished', async () => {
  const { server, upload } = open()
  const vanished = new File(['متن'], 'a.pdf')
  vanished.arrayBuffer = () => Promise.reject(new DOMException('gone', 'NotFoundError'))
  const large = new File([new Uint8Array(1024 * 1024 + 1)], 'a.pdf')
  for (const file of [new File(['متن'], 'a.exe'), large]) {
    await expect(upload(file)).rejects.toMatchObject({ outcomeCode: 'validation' })
  }
  await expect(upload(vanished)).rejects.toMatchObject({ message: 'فایل خوانده نشد.' })
  expect(server.requests).toEqual([])
  server.on('POST /ai/documents', refuseWith('RATE_LIMITED', 429))
  await expect(upload(large, 0)).rejects.toMatchObject({ kind: 'RATE_LIMITED' })
})
