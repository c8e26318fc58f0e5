import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { makeExport, ServerExport } from './server-export.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const path = '/ai/resumes/7/exports'
const job = (status: string, rest: JsonMap = {}) => answerWith({ export: { id: 'e1', status, ...rest } })

function open() {
  const server = new FakeServer().on(`GET ${path}/e1/download`, { status: 200, body: '%PDF' })
  const stop = new AbortController()
  const make = (wanted: Parameters<typeof makeExport>[2] = { body: { format: 'pdf' } }) => {
    const file = makeExport(testContainer(server), path, wanted, { name: 'رزومه', signal: stop.signal })
    file.catch(() => {})
    return file
  }
  return { server, make, stop }
}

test('a file is asked for once, followed through a bad moment, and downloaded', async () => {
  const { server, make } = open()
  const reads = [job('rendering'), refuseWith('SERVER_ERROR', 500), job('ready')]
  server.on(`POST ${path}`, job('queued')).on(`GET ${path}/e1`, () => reads.shift()!)
  const file = make()
  await vi.advanceTimersByTimeAsync(5000)
  expect([(await file).name, (await file).type, await (await file).text()]).toEqual([
    'رزومه.pdf',
    'application/pdf',
    '%PDF',
  ])
  expect(server.received(`POST ${path}`).map(({ body }) => body)).toEqual([{ format: 'pdf' }])
})

test('one that is being made already is taken up, and downloaded from where the server says', async () => {
  const { server, make } = open()
  const urls = { api: '/files/9' }
  server.on(`GET ${path}/e1`, job('ready', { format: 'docx', urls })).on('GET /files/9', { status: 200, body: 'PK' })
  const file = make({ begun: ServerExport.fromJson({ id: 'e1', status: 'rendering' }) })
  await vi.advanceTimersByTimeAsync(2000)
  expect([(await file).name, server.received(`POST ${path}`)]).toEqual(['رزومه.docx', []])
})

test.each([
  ['failed', ' فونت پیدا نشد. ', 'فونت پیدا نشد.'],
  ['expired', ' ', 'ساخت فایل انجام نشد؛ دوباره تلاش کنید.'],
])('an export that ends as "%s" says why', async (status, failure_message, message) => {
  const { server, make } = open()
  server.on(`POST ${path}`, job(status, { failure_message }))
  await expect(make()).rejects.toMatchObject({ message })
})

test('a closed page ends the waiting: nothing is downloaded', async () => {
  const { server, make, stop } = open()
  server.on(`POST ${path}`, job('queued')).on(`GET ${path}/e1`, job('ready'))
  const file = make()
  await vi.advanceTimersByTimeAsync(100)
  stop.abort()
  await expect(file).rejects.toMatchObject({ kind: 'CANCELLED' })
  await vi.advanceTimersByTimeAsync(5000)
  expect(server.requests).toHaveLength(1)
})
