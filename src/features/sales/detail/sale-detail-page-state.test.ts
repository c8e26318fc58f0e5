/*
 * Runs the page state against a fake server on a fake clock and counts the requests for the sale.
 * openSale sets up the server, the container, the page and its view, and gives them out so that a
 * test can change the answer or cover the page. Time passes only where a test advances it, mostly
 * through loadsWithin.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { saleDetailProvider } from '../providers.ts'
import { SaleDetailPageState } from './sale-detail-page-state.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const hour = 3_600_000

/** A sale's page; the server answers with the pace that it was last given. */
async function openSale(pace?: unknown) {
  // This pace hides the outer one: answer() without an argument sends a sale with no pace, which
  // ends the polling.
  const answer = (pace?: unknown) => answerWith({ sale: { id: 'SEL-1', poll_after_seconds: pace } })
  const server = new FakeServer().on('GET /sales/SEL-1', answer(pace))
  const container = testContainer(server)
  // Plays the part of the view that watches the sale, and stays on after the page is closed.
  container.listen(saleDetailProvider('SEL-1'), () => {})
  const view = { isOnTop: () => true }
  const page = new SaleDetailPageState(container, 'SEL-1', view)
  page.open()
  // Lets the first load finish, so that later counts leave it out.
  await vi.advanceTimersByTimeAsync(10)
  /** How often the sale is asked for within a time. */
  const loadsWithin = async (milliseconds: number) => {
    const before = server.received('GET /sales/SEL-1').length
    await vi.advanceTimersByTimeAsync(milliseconds)
    return server.received('GET /sales/SEL-1').length - before
  }
  return { server, container, page, view, answer, loadsWithin }
}

// A pace of 2 is raised to 5 seconds, which makes 12 loads in 61 seconds, and 20 makes 3. 900 is
// lowered to 300, whose first tick lies beyond the minute, and without a pace nothing is polled.
test.each([
  [2, 12],
  [20, 3],
  [900, 0],
  [undefined, 0],
])('with a pace of %s seconds, a minute brings %i loads', async (pace, count) => {
  const { page, loadsWithin } = await openSale(pace)
  expect(await loadsWithin(61_000)).toBe(count)
  page.close()
  expect(await loadsWithin(hour)).toBe(0)
})

test('the server changes the pace and ends it; a failure and a covered page end nothing', async () => {
  const { server, page, view, answer, loadsWithin } = await openSale(10)
  server.on('GET /sales/SEL-1', refuseWith('SERVER_ERROR', 500))
  // Failures don't stretch the interval, since its initial and maximum length are the same: 30
  // seconds at a pace of 10 still bring three requests.
  expect(await loadsWithin(30_000)).toBe(3)
  view.isOnTop = () => false
  expect(await loadsWithin(60_000)).toBe(0)
  view.isOnTop = () => true
  server.on('GET /sales/SEL-1', answer(60))
  // The new pace is learnt only at the next tick of the old one, so the loads come after about 10,
  // 70 and 130 seconds.
  expect(await loadsWithin(130_000)).toBe(3)
  server.on('GET /sales/SEL-1', answer())
  // The one load is the tick that finds no pace any more.
  expect(await loadsWithin(hour)).toBe(1)
  page.close()
})

test('after three hours the asking is over, also when the sale loads once more', async () => {
  const { page, loadsWithin } = await openSale(300)
  // Three hours are 10,800 seconds, or 36 ticks of 300, so more than 35 means that the polling
  // lasted its full time.
  expect(await loadsWithin(4 * hour)).toBeGreaterThan(35)
  // The fake clock stands still by itself, so it is advanced while the reload is under way. The
  // answer brings the same pace as before, and that doesn't start the poller again.
  await Promise.all([page.reloadSaleDetail(), vi.advanceTimersByTimeAsync(10)])
  expect(await loadsWithin(hour)).toBe(0)
  page.close()
})

test('a change of this sale loads it again, a change of another does not', async () => {
  // Opened without a pace, so that no polling mixes into the counts.
  const { container, page, loadsWithin } = await openSale()
  const bus = container.read(appEventBusProvider)
  bus.emit(new ChangeEvent('sale', 'SEL-2'))
  expect(await loadsWithin(10)).toBe(0)
  // An event without an id concerns all sales, and 'all' concerns everything, so both reach this
  // one.
  for (const event of [new ChangeEvent('sale', 'SEL-1'), new ChangeEvent('sale'), new ChangeEvent('all')]) {
    bus.emit(event)
    expect(await loadsWithin(10)).toBe(1)
  }
  page.close()
})

test('the list, home and the wallet hear that the sale was paid, once', async () => {
  const { server, container, page, loadsWithin } = await openSale(10)
  const news: string[] = []
  container.read(appEventBusProvider).listen(({ scope }) => news.push(scope))
  await loadsWithin(30_000)
  expect(news).toEqual([])
  // This answer has a new status and no pace: the tick that receives it tells the others and is
  // also the last one, so a whole hour brings the news just once.
  server.on('GET /sales/SEL-1', answerWith({ sale: { id: 'SEL-1', status: { key: 'paid' } } }))
  await loadsWithin(hour)
  expect(news).toEqual(['sale', 'wallet'])
  page.close()
})
