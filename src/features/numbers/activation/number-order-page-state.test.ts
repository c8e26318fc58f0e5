import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { activationProvider } from '../providers.ts'
import { NumberOrderPageState } from './number-order-page-state.ts'

toastQueue.subscribe(() => {})
vi.stubGlobal('navigator', {})
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const call = 'GET /virtual-numbers/activations/vn1'
const minute = 60_000
const active = { phone_number: '+1555' }
const over = { is_terminal: true }

/** A number's page; the server answers with what it was last told. */
async function openNumber(activation: object, view: object = {}) {
  const server = new FakeServer()
  const say = (activation: object, view: object = {}) =>
    server.on(call, answerWith({ activation: { id: 'vn1', ...view, activation: { order_id: 'VL-1', ...activation } } }))
  say(activation, view)
  const container = testContainer(server)
  const build = () => null
  const routes = [
    { path: '/home', tab: 0, build },
    { path: '/virtual-numbers/:id', build },
    { path: '/orders/:id', build },
  ]
  const navigator = new Navigator({ routes, notFound: build, home: '/home' })
  void navigator.push('/virtual-numbers/vn1')
  container.listen(activationProvider('vn1'), () => {})
  const page = new NumberOrderPageState(container, navigator, { pageId: navigator.current.id, activationId: 'vn1' })
  page.open()
  await vi.advanceTimersByTimeAsync(10)
  const bus = container.read(appEventBusProvider)
  const told: string[] = []
  bus.listen(({ scope, subjectId }) => told.push(`${scope} ${subjectId ?? ''}`.trim()))
  /** How often the number is asked for within a time. */
  const loadsWithin = async (milliseconds: number) => {
    const before = server.received(call).length
    await vi.advanceTimersByTimeAsync(milliseconds)
    return server.received(call).length - before
  }
  return { server, say, container, navigator, page, bus, told, loadsWithin }
}

test.each<[string, object, object, number, number]>([
  ['as usual after 4, 6 and 9 seconds', active, {}, 20_000, 3],
  ['at the pace that the server wants, but no faster than 4 seconds', active, { poll_after_seconds: 1 }, 20_100, 5],
  ['quickly while it is being cancelled', { ...active, is_cancelling: true }, {}, 10_000, 4],
  ['quickly while the money is on its way', over, { refund_pending: true }, 10_000, 4],
  ['no more once all is over', over, {}, 10 * minute, 0],
])('a number is asked for %s', async (_pace, activation, view, time, loads) => {
  const { page, loadsWithin } = await openNumber(activation, view)
  expect(page.state.isFollowing).toBe(loads > 0)
  expect(await loadsWithin(time)).toBe(loads)
  page.close()
  expect(await loadsWithin(minute)).toBe(0)
})

test.each([
  ['a number that was over', over],
  ['one that was still being cancelled', { ...active, is_cancelling: true }],
])('after two minutes nobody waits for the money of %s any more', async (_, before) => {
  const { say, page, loadsWithin } = await openNumber(before, { refund_pending: true })
  say(over, { refund_pending: true })
  await loadsWithin(3 * minute)
  expect(page.state.isFollowing).toBe(false)
  await Promise.all([page.reload(), vi.advanceTimersByTimeAsync(10)])
  expect(await loadsWithin(minute)).toBe(0)
  page.close()
})

test('however long a cancellation takes, the page hears of its end', async () => {
  const { say, page, loadsWithin } = await openNumber({ ...active, is_cancelling: true })
  await loadsWithin(10 * minute)
  say({ ...over, is_cancelled: true })
  expect(await loadsWithin(minute)).toBe(1)
  page.close()
})

test('beneath another page it asks nothing, and at once when one comes back', async () => {
  const { navigator, page, loadsWithin } = await openNumber(active)
  void navigator.push('/orders/VL-1')
  expect(await loadsWithin(5 * minute)).toBe(0)
  navigator.pop()
  expect(await loadsWithin(10)).toBe(1)
  page.close()
})

test('new codes and the returned money are announced once, and whoever shows order and wallet hears of them', async () => {
  const notice = () => toastQueue.state.at(-1)?.message
  const { say, page, told } = await openNumber(active, { messages: [{ code: '1' }] })
  const reload = async () => {
    toastQueue.remove(toastQueue.current?.id ?? 0)
    await Promise.all([page.reload(), vi.advanceTimersByTimeAsync(10)])
  }
  expect(notice()).toBeUndefined()
  say(active, { messages: [{ code: '1' }, { code: '2' }] })
  await reload()
  expect([notice(), page.state.arrivals]).toEqual(['کد تأیید رسید.', 1])
  await reload()
  expect([notice(), told]).toEqual([undefined, []])

  say(over, { refund_pending: true })
  await reload()
  expect(told).toEqual(['order VL-1', 'wallet'])
  say(over, { refund: { state: 'settled', amount: '41,200' } })
  await reload()
  expect(notice()).toContain('41,200 تومان')
  expect(told).toHaveLength(4)
  await reload()
  expect(told).toHaveLength(4)
  page.close()
})

test.each([
  ['is being cancelled already', { ...active, is_cancelling: true }, {}, 'درخواست لغو ثبت شد.'],
  ['has got its code', active, { messages: [{ code: '1' }] }, 'کد تأیید رسید.'],
  ['is over', over, {}, 'دیر شد.'],
])('who cancels a number that %s reads so, whatever the refusal says', async (_, activation, view, notice) => {
  vi.spyOn(overlayStack, 'show').mockResolvedValue(true)
  const { server, say, container, page } = await openNumber(active)
  server.on(
    'POST /virtual-numbers/activations/vn1/cancel',
    refuseWith('ACTION_NOT_ALLOWED', 409, { message: 'دیر شد.' }),
  )
  say(activation, view)
  const cancelled = page.cancelNumber(container.read(activationProvider('vn1')).value!)
  await Promise.all([cancelled, vi.advanceTimersByTimeAsync(10)])
  expect(toastQueue.state.at(-1)?.message).toBe(notice)
  page.close()
})

test('changes elsewhere load it again, several at once only one time', async () => {
  const { bus, page, loadsWithin } = await openNumber(over)
  await loadsWithin(2_000)
  for (const scope of ['virtual_number', 'order', 'all', 'wallet'] as const) bus.emit(new ChangeEvent(scope))
  expect(await loadsWithin(1_000)).toBe(1)
  bus.emit(new ChangeEvent('order', 'VL-9'))
  expect(await loadsWithin(1_000)).toBe(0)
  page.close()
})

test('the end is as early as the quickest answer says; there it asks once how things stand', async () => {
  const times = (left: number) => ({
    server_time: new Date(0).toISOString(),
    expires_at: new Date(left * 1000).toISOString(),
  })
  const { server, say, page, loadsWithin } = await openNumber({ ...active, ...times(15) }, { poll_after_seconds: 30 })
  const end = page.state.endsAt!
  // The server wrote this three seconds before it arrived.
  say({ ...active, ...times(18) })
  await Promise.all([page.reload(), vi.advanceTimersByTimeAsync(10)])
  expect(page.state.endsAt).toBe(end)
  server.on(call, refuseWith('SERVER_ERROR', 500))
  // After 4 and 10 seconds it would be asked for anyway.
  await loadsWithin(14_000)
  expect(await loadsWithin(2_000)).toBe(1)
  page.close()
})

test('a refresh that the user asks for tells when it fails; the quiet ones say nothing', async () => {
  const { server, page, loadsWithin } = await openNumber(active)
  server.on(call, refuseWith('MAINTENANCE', 503, { message: 'کمی بعد برگردید.' }))
  const before = toastQueue.current
  expect(await loadsWithin(10_000)).toBeGreaterThan(0)
  expect(toastQueue.current).toBe(before)
  await page.refresh()
  expect(toastQueue.current).toMatchObject({ message: 'کمی بعد برگردید.' })
})
