/*
 * Drives a VideoJob against a fake server with fake timers, then compares what the server received
 * with what the job shows. The variables below decide the server's next answers and the text of
 * the order, and they are reset before each test. Opening a second job within a test stands for a
 * new page or a restart: it gets a new container but the same preferences, so it finds what the
 * first one kept there. Most expectations count paid requests and compare their idempotency keys.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { PaymentLauncher, paymentLauncherProvider } from '#features/orders/payment-launcher.tsx'
import { agreedPricesProvider } from '#features/payments/agreed-prices.ts'
import { PaymentRecord } from '#features/payments/payment-record.ts'
import { pendingPaymentsProvider } from '#features/payments/pending-payments.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { sampleMoney } from '#ui/format/money.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { type UploadPurpose, type VideoRepository, videoRepositoryProvider } from '../video-repository.ts'
import { VideoToolConfig } from '../video-tool-config.ts'
import { VideoJob } from './video-job.ts'

const runs = 'POST /ai/tools/video_generator/runs'
const quotes = 'POST /ai/video/projects/p1/quote'
const tool = VideoToolConfig.fromJson({ slug: 'video_generator' })
const navigator = {} as Navigator
const order = { model: 'auto', text: 'قایق', options: {} }

/**
 * The answers read these when a request comes in, so a test that changes the credits halfway
 * changes the next price and not the one already given.
 */
let server: FakeServer
let preferences: MemoryPreferences
let credits: string
let shortfall: JsonMap | undefined
let text: string
beforeEach(() => {
  vi.useFakeTimers()
  // Every question is answered with yes unless a test says otherwise.
  vi.spyOn(overlayStack, 'show').mockReset().mockResolvedValue(true)
  credits = '12'
  shortfall = undefined
  text = 'قایق'
  preferences = new MemoryPreferences()
  // Prices and videos are numbered by the requests received: the second price has the token q2. So
  // a paid request shows which price it was sent with.
  server = new FakeServer()
    .on('POST /ai/video/projects', answerWith({ project: { id: 'p1' } }))
    .on(quotes, () => answerWith({ quote: { credits, shortfall, token: `q${server.received(quotes).length}` } }))
    .on('GET /ai/video/generations', answerWith({ items: [] }))
    .on(runs, () => started(`v${server.received(runs).length}`))
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

/**
 * Advances the fake clock and lets pending promises go on; 0 just lets the requests that are due
 * go out.
 */
const later = (time: number) => vi.advanceTimersByTimeAsync(time)
const started = (generation: string): FakeAnswer => {
  // The video's record is put on the server before the run names it, since the job reads it next.
  server.on(`GET /ai/video/generations/${generation}`, answerWith({ generation: { id: generation, status: 'queued' } }))
  return answerWith({ run: { run_id: 'r', status: 'queued', options: { generation } } })
}
async function submit(job: VideoJob) {
  // Not awaited at once: submitting may wait on timers, which stand still until the clock is
  // advanced.
  const submitted = job.submit(navigator)
  await later(1500)
  await submitted
}
/**
 * Counts every request that was sent to pay, also those that were refused or whose answer was
 * lost.
 */
const paid = () => server.received(runs).map(({ body }) => [body.text, body.quote])

async function open(launch: PaymentLauncher['launch'] = async () => undefined) {
  const container = testContainer(server, { preferences })
  // Takes the launcher's prototype without running its constructor, so that just launch is
  // replaced.
  container.override(paymentLauncherProvider, Object.assign(Object.create(PaymentLauncher.prototype), { launch }))
  await container.read(authStateProvider.notifier).markSignedIn('sara')
  const job = new VideoJob(container, tool, {
    // An empty text leaves the job without an order.
    order: () => (text ? { ...order, text } : undefined),
  })
  job.actions.open()
  job.open()
  return { job, container }
}

async function openWithPrice(launch?: PaymentLauncher['launch']) {
  const opened = await open(launch)
  // Half a second on the fake clock is enough for the price to be asked for and to arrive.
  opened.job.price.keep()
  await later(500)
  return opened
}

test('two pauses in typing and a photo share one project, though it comes late', async () => {
  let answer = (_: FakeAnswer) => {}
  // The answer is held back until the test gives it, so everything before that happens without a
  // project.
  server.on('POST /ai/video/projects', () => new Promise<FakeAnswer>((resolve) => (answer = resolve)))
  const { job } = await open()
  job.price.keep()
  await later(500)
  text = 'قایق سفید'
  job.price.keep()
  await later(500)
  void job.uploads.send(new File(['photo'], 'a.png'), { purpose: 'reference_image', label: '' })
  await later(500)
  answer(answerWith({ project: { id: 'p1' } }))
  await later(500)
  expect(server.received('POST /ai/video/projects')).toHaveLength(1)
  // The text of the first pause is never priced: by the time the project came, the second had
  // taken its place.
  expect(server.received(quotes).map(({ body }) => body.text)).toEqual(['قایق سفید'])
  expect(server.received('POST /ai/video/uploads')[0]?.body.project).toBe('p1')
})

test('nobody pays a price that they have not seen', async () => {
  const { job } = await open()
  // Just the first question is declined. No price was asked for before submitting, so submitting
  // has to fetch and show one.
  vi.mocked(overlayStack.show).mockResolvedValueOnce(false)
  await submit(job)
  expect(paid()).toEqual([])
  text = 'قایق سرخ'
  credits = '20'
  await submit(job)
  expect(overlayStack.show).toHaveBeenCalledTimes(2)
  // The changed text costs 20 and is asked about anew, which makes two questions and one payment,
  // with q2.
  expect(paid()).toEqual([['قایق سرخ', 'q2']])
})

test('who thinks for minutes pays the same price without another question', async () => {
  const { job } = await openWithPrice()
  // Three minutes pass, and the payment goes out with a second token. The credits are still 12, so
  // no question is shown.
  await later(180_000)
  await submit(job)
  expect([vi.mocked(overlayStack.show).mock.calls, paid()]).toEqual([[], [['قایق', 'q2']]])
})

test('a price that has changed is confirmed, and only the new one paid', async () => {
  const { job } = await openWithPrice()
  // The first paid request is refused and swaps in the handler for the second, which succeeds. The
  // credits rise to 30 in between.
  server.on(runs, () => {
    server.on(runs, () => started('v1'))
    credits = '30'
    return refuseWith('CONFLICT', 409, { meta: { tool_code: 'price_changed' } })
  })
  await submit(job)
  const [drawQuestion] = vi.mocked(overlayStack.show).mock.calls[0]!
  // The overlay receives a function that draws the question, so it is called here to read the
  // message.
  expect(drawQuestion(() => {})).toMatchObject({ message: expect.stringContaining('30') })
  expect(paid()).toEqual([
    ['قایق', 'q1'],
    ['قایق', 'q2'],
  ])
  // The q1 request was refused, so the q2 request is the one that began the video.
  expect(job.state.generation?.id).toBe('v1')
})

test('after a lost answer the same job is found, also by a new page at a new price; then the same settings are another video', async () => {
  const { job } = await openWithPrice()
  // The request arrives but its answer is lost, so the job can't know whether a video was begun.
  // Submitting sends it twice in this case.
  server.on(runs, () => Promise.reject(new TransportFailure('NETWORK')))
  await submit(job)
  expect(job.actions.state.error?.isLost).toBe(true)
  job.close()

  server.on(runs, () => started('v1'))
  const { job: next } = await openWithPrice()
  await submit(next)
  // Starting anew ends the tie to the earlier job, so the same text gets a new key.
  next.startNew()
  await later(500)
  await submit(next)
  const keys = server.received(runs).map(({ body }) => body.idempotency_key)
  expect(new Set(keys.slice(0, 3)).size).toBe(1)
  // Two requests come from the first page and one from the next. That one had fetched q2 but
  // repeats the kept request as it was, with q1. The last is a new order with q3.
  expect(paid().map(([, quote]) => quote)).toEqual(['q1', 'q1', 'q1', 'q3'])
  expect(keys[3]).not.toBe(keys[0])
})

test.each([
  ['on a new page', true],
  ['in place of one that was changed since', false],
])(
  'a video that was begun although its answer got lost shows %s, and another one only when it is asked for',
  async (_, isLeft) => {
    let { job } = await openWithPrice()
    server.on(runs, () => Promise.reject(new TransportFailure('NETWORK')))
    await submit(job)
    // The text and the time of this record match the lost order, which is how the video is
    // recognised.
    const begun = { id: 'v1', status: 'queued', prompt: 'قایق', created_at: new Date().toISOString() }
    server.on('GET /ai/video/generations', answerWith({ items: [begun] })).on(runs, () => started('v2'))
    // Called just to put v1's record on the server; the answer it returns isn't used.
    started('v1')
    const sent = paid().length
    // The text differs from the lost order, so the kept request isn't simply sent again: the video
    // has to be found in the list.
    text = 'قایق سرخ'
    if (isLeft) {
      job.close()
      job = (await openWithPrice()).job
      job.openGeneration()
      await later(500)
    } else await submit(job)
    // The video that was begun shows, and the count of paid requests hasn't moved.
    expect([job.state.generation?.id, paid().length]).toEqual(['v1', sent])
    job.startNew()
    await later(500)
    await submit(job)
    expect([job.state.generation?.id, paid().length]).toEqual(['v2', sent + 1])
  },
)

test.each<[string, UploadPurpose, (id: string) => JsonMap]>([
  ['photo', 'reference_image', (id) => ({ id: 'p1', references: [{ id }] })],
  [
    'clip, with other people and another project,',
    'source_video',
    (id) => ({ id, source: { id: `${id}/clip` }, people: [{ id: `${id}/ali`, first_seen: 1, action: 'replace' }] }),
  ],
])('after a lost answer a %s that is sent again is not paid again', async (_, purpose, projectWith) => {
  const { job } = await open()
  // Brings one file through the upload into a project and submits. The server's ids differ each
  // time, so sameness can't rest on them.
  const bring = async (id: string, content = 'file') => {
    const project = projectWith(id)
    server
      .on('POST /ai/video/projects', answerWith({ project: { id: project.id } }))
      .on(`POST /ai/video/projects/${project.id}/quote`, answerWith({ quote: { credits: '12', token: id } }))
      .on('POST /ai/video/uploads', answerWith({ upload: { id: 'u1', received: content.length } }))
      .on('POST /ai/video/uploads/u1/complete', answerWith({ asset: { id }, project }))
    // Without this the next clip would go into the project of the one before.
    if (purpose === 'source_video') job.project.forget()
    await job.uploads.send(new File([content], 'a'), { purpose, label: '' })
    await later(500)
    await submit(job)
  }
  server.on(runs, () => Promise.reject(new TransportFailure('NETWORK')))
  await bring('first')
  await bring('second')
  await bring('third', 'another file')
  const keys = server.received(runs).map(({ body }) => body.idempotency_key)
  // Each key is replaced by the place where it first occurred. Every submission sends two
  // requests: the first two files have the same content and share key 0 over four requests, while
  // the third has other content and gets its own key at place 4.
  expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 0, 0, 0, 4, 4])
})

test('a job whose answer comes when its page is closed is found by the next one, and not paid again', async () => {
  const { job } = await openWithPrice()
  let answer = (_: FakeAnswer) => {}
  server.on(runs, () => new Promise<FakeAnswer>((resolve) => (answer = resolve)))
  // Left running, because its answer is held back until after the page is closed.
  void job.submit(navigator)
  await later(0)
  job.close()
  const { job: next } = await openWithPrice()
  next.openGeneration()
  // The answer reaches a job that is already closed while the next page is looking for a video.
  answer(started('v1'))
  await later(0)
  server.on(runs, () => started('v1'))
  await submit(next)
  const [first, second] = server.received(runs).map(({ body }) => body.idempotency_key)
  // The second page shows v1, and what it sends carries the first key, so the server can tell that
  // it is the same job.
  expect([next.state.generation?.id, second]).toEqual(['v1', first])
})

test('nobody pays for credits that only their earlier settings would have needed', async () => {
  shortfall = { credits: 5, toman: 1000 }
  const launch = vi.fn(async () => 'pay1')
  const { job } = await openWithPrice(launch)
  // The price already held still says that 5 credits are missing; the one for the new text won't.
  shortfall = undefined
  text = 'قایق کوچک'
  job.price.keep()
  // Follows at once, with no pause for the new price to arrive, so submitting has to wait for it
  // rather than use the old one. The launcher isn't called, and q2 is paid.
  await submit(job)
  expect([launch.mock.calls, paid()]).toEqual([[], [['قایق کوچک', 'q2']]])
})

test('a change that was made although its answer was lost shows before anything is paid', async () => {
  const { job } = await openWithPrice()
  const replaced = { id: 'ali', action: 'replace', replacement: 'new' }
  let isOffline = true
  // The reading of the project fails too while offline, so the job can't learn whether the change
  // was made.
  server.on('GET /ai/video/projects/p1', () =>
    isOffline
      ? Promise.reject(new TransportFailure('NETWORK'))
      : answerWith({ project: { id: 'p1', people: [replaced] } }),
  )
  const lost = new ApiException('NETWORK', '')
  // The failure is passed on unchanged, and it leaves the project marked as uncertain until it has
  // been read again.
  await expect(job.project.change(() => Promise.reject(lost))).rejects.toBe(lost)
  // The project has to be read before paying, and that fails, so the network error shows and
  // nothing is paid.
  await submit(job)
  expect(job.actions.state.error?.code).toBe('NETWORK')
  isOffline = false
  // Now the reading succeeds and brings the replaced person. The job stops there with a notice, so
  // that the user sees the change; it takes one more submission to pay.
  await submit(job)
  expect(job.project.state?.people[0]).toMatchObject(replaced)
  expect([paid(), job.state.notice]).toEqual([[], expect.stringContaining('دوباره بزنید')])
  await submit(job)
  expect(paid()).toHaveLength(1)
})

test('a video that can’t be read keeps nobody from making another, and shows once it can', async () => {
  const { job } = await openWithPrice()
  await submit(job)
  job.close()
  server.on('GET /ai/video/generations/v1', refuseWith('SERVER_ERROR', 500))
  const { job: next } = await open()
  next.openGeneration()
  await later(0)
  // The failure belongs to the opening of the video, and it goes away once a later read succeeds.
  expect(next.state.opening?.error?.kind).toBe('SERVER_ERROR')
  started('v1')
  await later(5000)
  expect([next.state.opening, next.state.generation?.id]).toEqual([undefined, 'v1'])
})

test.each([
  ['one’s own, deleted while in work, is no error', true, undefined],
  ['one that only a link names is', false, 'NOT_FOUND'],
])('a video that is gone: %s', async (_, isOwn, error) => {
  const { job } = await openWithPrice()
  // One's own video is submitted first and vanishes while it is being followed; the other is
  // opened by its id and was never there.
  if (isOwn) await submit(job)
  server.on('GET /ai/video/generations/v1', refuseWith('NOT_FOUND', 404))
  if (!isOwn) job.openGeneration('v1')
  await later(5000)
  // In both cases nothing is left open. They differ just in the error code.
  expect([job.state.generation, job.state.opening, job.actions.state.error?.code]).toEqual([
    undefined,
    undefined,
    error,
  ])
})

test('whoever left while their video was in work finds it again, until they have seen it', async () => {
  const { job } = await openWithPrice()
  await submit(job)
  job.close()
  const { job: next } = await open()
  next.openGeneration()
  await later(0)
  expect(next.state.generation?.id).toBe('v1')
  // The video is completed while the second page is open, and with that it counts as seen.
  server.on('GET /ai/video/generations/v1', answerWith({ generation: { id: 'v1', status: 'completed' } }))
  await later(5000)
  expect(next.state.generation?.status).toBe('completed')
  next.close()
  const { job: last } = await open()
  last.openGeneration()
  // Nothing is kept to be found any more, so the state stays empty right after the call.
  expect(last.state).toEqual({})
})

test('missing credits are ordered once as long as their payment is under way, and the video follows by itself', async () => {
  shortfall = { credits: 5, toman: 1000 }
  server.on('POST /ai/video/projects/p1/top-up', answerWith({ order: { id: 'o1' } }))
  const launched: string[] = []
  const { job, container } = await openWithPrice(async (_, { orderId }) => {
    launched.push(orderId)
    return 'pay1'
  })
  // Notes the payment as under way for o1, which is why the first submission ends with a notice
  // and not with a video.
  container.read(pendingPaymentsProvider).note(PaymentRecord.fromJson({ id: 'pay1', order_id: 'o1' }))
  await submit(job)
  expect(job.state.notice).toContain('هنوز تأیید نشده')
  text = 'قایق سفید'
  job.price.keep()
  await later(500)
  // Cleared after the new price has come, so that price still lacks credits and the second
  // submission goes to the payment once more.
  shortfall = undefined
  await submit(job)
  // The launcher is called twice but for the same order, with a single top-up request behind it.
  expect([launched, server.received('POST /ai/video/projects/p1/top-up').length]).toEqual([['o1', 'o1'], 1])
  expect(paid()).toHaveLength(1)
})

test('whoever lacks more credits than they have read sees both prices before they pay', async () => {
  shortfall = { credits: 5, toman: 1000 }
  server.on('POST /ai/video/projects/p1/top-up', answerWith({ order: { id: 'o1' } }))
  const { job, container } = await openWithPrice()
  await submit(job)
  // The missing credits were offered at 1,000. When the order then says 3,000, the earlier price
  // is still known and can be shown beside it.
  expect(container.read(agreedPricesProvider).changedFrom('o1', sampleMoney('3,000'))).toBe('1,000')
})

test('an unpaid order for missing credits is offered again until it is over', async () => {
  shortfall = { credits: 5, toman: 1000 }
  const topUps = 'POST /ai/video/projects/p1/top-up'
  // Orders are numbered by the requests for them, so o2 would show that a second one was made.
  server.on(topUps, () => answerWith({ order: { id: `o${server.received(topUps).length}` } }))
  const launched: string[] = []
  const { job } = await openWithPrice(async (_, { orderId }) => {
    launched.push(orderId)
    return undefined
  })
  // Whether the order can still be paid decides the outcome: while it can, o1 is offered again,
  // and afterwards a new order is made.
  const order = (is_payable: boolean) => answerWith({ order: { id: 'o1', is_payable } })
  await submit(job)
  server.on('GET /orders/o1', order(true))
  await submit(job)
  server.on('GET /orders/o1', order(false))
  await submit(job)
  expect(launched).toEqual(['o1', 'o1', 'o2'])
  expect(paid()).toEqual([])
})

test('a read that is older than a change is dropped', async () => {
  const { job } = await openWithPrice()
  let answer = (_: FakeAnswer) => {}
  // The read is held open so that a change can be shown while it is on its way.
  server.on('GET /ai/video/projects/p1', () => new Promise<FakeAnswer>((resolve) => (answer = resolve)))
  const reading = job.project.reload()
  await later(0)
  job.project.show({ ...job.project.state!, status: 'ready' })
  // This answer was asked for before the change, so its draft status must not replace ready.
  answer(answerWith({ project: { id: 'p1', status: 'draft' } }))
  await reading
  expect(job.project.state?.status).toBe('ready')
})

test.each<[string, string, JsonMap, (videos: VideoRepository) => Promise<unknown>]>([
  ['settings', 'GET /ai/video/config', { tool: {} }, (videos) => videos.fetchVideoConfig('face_swap')],
  ['a price without credits', quotes, { quote: { token: 'q' } }, (videos) => videos.requestVideoQuote('p1', order)],
  [
    'an order for credits',
    'POST /ai/video/projects/p1/top-up',
    {},
    (videos) => videos.requestVideoTopUp('p1', order, 'k'),
  ],
  ['a remix', 'POST /ai/video/generations/v1/remix', {}, (videos) => videos.requestVideoRemix('v1')],
])('an answer without what it is about is a failure: %s', async (_, path, data, call) => {
  // The request itself succeeds, but the part that the caller needs is missing. It has to fail
  // here as an ApiException and not go on with an empty value.
  server.on(path, answerWith(data))
  await expect(call(testContainer(server).read(videoRepositoryProvider))).rejects.toThrow(ApiException)
})

test('after a price that could not be had the button asks for it again, and only that', async () => {
  server.on(quotes, refuseWith('SERVER_ERROR', 500))
  const { job } = await openWithPrice()
  // The price failed before anything was submitted, so there is an error where the price would be.
  expect(job.price.state.error).toBeDefined()
  server.on(quotes, answerWith({ quote: { credits: '12', token: 'q' } }))
  await submit(job)
  // The submission brings the price of 12 and stops. Paying takes another press, now that the
  // price can be seen.
  expect([job.price.state.value?.quote.credits, paid()]).toEqual(['12', []])
})
