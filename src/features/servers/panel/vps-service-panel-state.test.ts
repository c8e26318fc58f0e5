import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { answerWith, type FakeAnswer, FakeServer, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { vpsServiceProvider } from '../providers.ts'
import { VpsServicePanelState } from './vps-service-panel-state.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const minute = 60_000
const credentials = 'GET /vps/services/vs1/credentials'
const settle = () => vi.advanceTimersByTimeAsync(10)

async function openPanel(service: JsonMap) {
  const server = new FakeServer()
  const answer = (changed: JsonMap) => server.on('GET /vps/services/vs1', answerWith({ service: changed }))
  answer(service)
  const container = testContainer(server)
  const view = { isOnTop: () => true }
  const panel = new VpsServicePanelState(container, 'vs1', view)
  panel.open()
  await settle()
  /** How often the server is asked for within a time. */
  const loadsWithin = async (milliseconds: number) => {
    const before = server.received('GET /vps/services/vs1').length
    await vi.advanceTimersByTimeAsync(milliseconds)
    return server.received('GET /vps/services/vs1').length - before
  }
  return { server, container, panel, view, answer, loadsWithin }
}

test('a server that is being built is followed until it stands, only while its page is on top', async () => {
  const { panel, view, answer, loadsWithin } = await openPanel({ status: 'provisioning' })
  expect([await loadsWithin(9_000), await loadsWithin(2_000), await loadsWithin(15_000)]).toEqual([0, 1, 1])
  view.isOnTop = () => false
  expect(await loadsWithin(minute)).toBe(0)
  view.isOnTop = () => true
  answer({ status: 'active' })
  expect(await loadsWithin(minute)).toBe(1)
  panel.close()
})

test.each([
  [{ status: 'provisioning', withheld: true }],
  [{ status: 'failed', has_open_operation: true }],
  [{ status: 'active' }],
])('%j is not followed', async (service) => {
  const { panel, loadsWithin } = await openPanel(service)
  expect(await loadsWithin(minute)).toBe(0)
  panel.close()
})

test('following ends after half an hour, and starts again only after a time of rest', async () => {
  const { container, panel, answer, loadsWithin } = await openPanel({ status: 'provisioning' })
  await loadsWithin(31 * minute)
  const reload = () => container.invalidate(vpsServiceProvider('vs1'))
  reload()
  expect(await loadsWithin(minute)).toBe(1)
  for (const change of [{ status: 'active' }, { status: 'active', has_open_operation: true }]) {
    answer(change)
    reload()
    await settle()
  }
  expect(await loadsWithin(minute)).toBeGreaterThan(2)
  panel.close()
})

test('the password is fetched once, to be shown or copied, and forgotten when an operation begins or ends', async () => {
  const copied = vi.spyOn(ClipboardCopier, 'copy').mockResolvedValue()
  const { server, container, panel, answer } = await openPanel({ status: 'active' })
  let count = 0
  server.on(credentials, () => answerWith({ password: `secret-${++count}` }))
  panel.togglePassword()
  await settle()
  expect(panel.state).toMatchObject({ password: 'secret-1', isPasswordShown: true })
  panel.togglePassword()
  panel.copyPassword()
  await settle()
  expect(copied).toHaveBeenCalledWith('secret-1', expect.objectContaining({ isSensitive: true }))
  expect(panel.state.isPasswordShown).toBe(false)

  for (const isOpen of [true, false]) {
    panel.togglePassword()
    await settle()
    answer({ status: 'active', has_open_operation: isOpen })
    container.invalidate(vpsServiceProvider('vs1'))
    await settle()
    expect(panel.state).toMatchObject({ password: null, isPasswordShown: false })
  }
  expect(server.received(credentials)).toHaveLength(2)
  panel.close()
})

test('a password that a second phone has changed is not the old one once the server has loaded again', async () => {
  const copied = vi.spyOn(ClipboardCopier, 'copy').mockResolvedValue()
  const { server, container, panel } = await openPanel({ status: 'active' })
  server.on(credentials, answerWith({ password: 'old' }))
  panel.togglePassword()
  await settle()
  server.on(credentials, answerWith({ password: 'new' }))
  container.read(appEventBusProvider).emit(new ChangeEvent('all'))
  await settle()
  expect(panel.state).toMatchObject({ password: 'new', isPasswordShown: true })

  panel.togglePassword()
  server.on(credentials, answerWith({ password: 'newest' }))
  await container.reload(vpsServiceProvider('vs1'))
  panel.copyPassword()
  await settle()
  expect(copied).toHaveBeenCalledWith('newest', expect.anything())
  panel.close()
})

test('a password that was asked for before the server changed never shows', async () => {
  const { server, container, panel } = await openPanel({ status: 'active' })
  let deliver: (answer: FakeAnswer) => void = () => {}
  server.on(credentials, () => new Promise((resolve) => (deliver = resolve)))
  panel.togglePassword()
  await settle()
  container.read(appEventBusProvider).emit(new ChangeEvent('vps', 'vs1'))
  deliver(answerWith({ password: 'old' }))
  await settle()
  expect(panel.state).toMatchObject({ password: null, isPasswordShown: false, fetching: new Set() })
  panel.close()
})
