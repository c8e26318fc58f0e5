import { Hono } from 'hono'
import { expect, test } from 'vitest'
import { z } from 'zod'
import { Accounts } from './accounts.ts'
import { type ApiFailure, failureAnswer } from './answers.ts'
import type { ApiEnv } from './api.ts'
import { Clock } from './clock.ts'
import { Files } from './files.ts'
import { createIdempotent } from './idempotency.ts'
import { Owner } from './owner.ts'
import { readForm, sentFile } from './read.ts'

/** Takes tickets with files, and gives the files back. */
function openDesk() {
  const accounts = new Accounts(new Clock())
  const [sara, kian] = [accounts.create('09350000001'), accounts.create('09350000002')]
  const files = new Files()
  const app = new Hono<ApiEnv>()
  app.onError((error, c) => failureAnswer(c, error as ApiFailure))
  app.use(async (c, next) => {
    c.set('owner', new Owner(c.req.header('From') === 'kian' ? kian : sara))
    await next()
  })
  app.post('/', createIdempotent(), async (c) => {
    const hours = z.record(z.string(), z.strictObject({ from: z.string() })).optional()
    const form = await readForm(c, {
      hours,
      body: z.string(),
      photo: sentFile.optional(),
      'files[]': z.array(sentFile),
    })
    const kept = form['files[]'].map((file) => files.keep(file, c.var.owner))
    return c.json({ body: form.body, files: kept.map(({ id }) => id) })
  })
  app.get('/:id', (c) => files.send(c, c.req.param('id')))

  const send = (parts: [name: string, value: string | File][]) => {
    const body = new FormData()
    for (const [name, value] of parts) body.append(name, value as File)
    return app.request('/', { method: 'POST', headers: { 'Idempotency-Key': crypto.randomUUID() }, body })
  }
  const fetchFile = (id: string, from: string) => app.request(`/${id}`, { headers: { From: from } })
  return { app, send, fetchFile }
}

const bytes = new Uint8Array([0, 255, 13, 10, 200, 128])
const file = new File([bytes], 'فاکتور ۱.pdf', { type: 'application/pdf' })

test('files of a form arrive byte for byte, and only their owner gets them', async () => {
  const { send, fetchFile } = openDesk()
  const sent = await send([
    ['body', 'سلام'],
    ['files[]', file],
    ['files[]', new File(['b'], 'b.txt')],
  ])
  const { body, files } = (await sent.json()) as { body: string; files: string[] }
  expect([body, files.length]).toEqual(['سلام', 2])

  const own = await fetchFile(files[0]!, 'sara')
  expect(new Uint8Array(await own.arrayBuffer())).toEqual(bytes)
  expect(own.headers.get('Content-Type')).toBe('application/pdf')
  expect(decodeURIComponent(own.headers.get('Content-Disposition')!)).toContain(file.name)
  expect((await fetchFile(files[0]!, 'kian')).status).toBe(404)
})

test.each<[string, [string, string | File][], number]>([
  ['no files at all', [['body', 'a']], 200],
  [
    'an object',
    [
      ['body', 'a'],
      ['hours[sat][from]', '09:00'],
      ['hours[sun][from]', '10:00'],
    ],
    200,
  ],
  [
    'an unknown member in an object',
    [
      ['body', 'a'],
      ['hours[sat][until]', '09:00'],
    ],
    400,
  ],
  [
    'an unknown member',
    [
      ['body', 'a'],
      ['subject', 'b'],
    ],
    400,
  ],
  [
    'a text in place of a file',
    [
      ['body', 'a'],
      ['files[]', 'b'],
    ],
    400,
  ],
  ['a file in place of a text', [['body', file]], 400],
  [
    'one member twice',
    [
      ['body', 'a'],
      ['body', 'b'],
    ],
    400,
  ],
])('a form with %s', async (_, parts, status) => {
  expect((await openDesk().send(parts)).status).toBe(status)
})
