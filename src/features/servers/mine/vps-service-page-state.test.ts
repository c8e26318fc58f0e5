import { expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { type PaymentLauncher, paymentLauncherProvider } from '#features/orders/payment-launcher.tsx'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { vpsServiceProvider } from '../providers.ts'
import { VpsService } from '../vps-service.ts'
import { VpsServicePageState } from './vps-service-page-state.ts'

function openPage(...answers: FakeAnswer[]) {
  const server = new FakeServer()
    .on('GET /vps/services/vs1', answerWith({ service: { id: 'vs1' } }))
    .on('POST /vps/services/vs1/renewals', () => answers.shift()!)
  const launch = vi.fn(async () => undefined)
  const container = testContainer(server).override(paymentLauncherProvider, { launch } as unknown as PaymentLauncher)
  const page = new VpsServicePageState(container, {} as Navigator, 'vs1')
  page.open()
  const renew = async () => {
    const done = page.renew()
    overlayStack.state.at(-1)!.close(true)
    await done
  }
  const keys = () => server.received('POST /vps/services/vs1/renewals').map(({ headers }) => headers['Idempotency-Key'])
  return { server, container, page, launch, renew, keys }
}

test('a renewal whose answer got lost keeps its key, after a final answer the next one is another', async () => {
  const order = answerWith({ order: { id: 'VL-1' } })
  const { launch, renew, keys } = openPage(
    refuseWith('SERVER_ERROR', 500),
    answerWith({}),
    order,
    refuseWith('ACTION_NOT_ALLOWED', 409),
    order,
  )
  for (let attempt = 0; attempt < 5; attempt++) await renew()
  const [first, second, third, fourth, fifth] = keys()
  expect([second, third]).toEqual([first, first])
  expect(new Set([first, fourth, fifth]).size).toBe(3)
  expect(launch.mock.calls).toEqual(Array(2).fill([{}, { orderId: 'VL-1', family: 'vps' }]))
})

test('a paid order, whichever it is, shows the server as it stands now', async () => {
  const { server, container } = openPage()
  container.listen(vpsServiceProvider('vs1'), () => {})
  await container.load(vpsServiceProvider('vs1'))
  container.read(appEventBusProvider).emit(new ChangeEvent('order', 'VL-9'))
  await vi.waitFor(() => expect(server.received('GET /vps/services/vs1')).toHaveLength(2))
})

test.each([
  [true, 'success'],
  [false, 'danger'],
])('an installation without an answer is told as the server stands: at work %s', async (isAtWork, tone) => {
  toastQueue.subscribe(() => {})
  const { server, page } = openPage()
  server.on('POST /vps/services/vs1/actions', refuseWith('SERVER_ERROR', 500))
  server.on('GET /vps/services/vs1', answerWith({ service: { id: 'vs1', has_open_operation: isAtWork } }))
  const installing = page.reinstall(VpsService.fromJson({ id: 'vs1' }))
  overlayStack.state.at(-1)!.close(true)
  await installing
  expect(toastQueue.state.at(-1)?.tone).toBe(tone)
})
