import { beforeEach, expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import type { Container } from '#core/state/container.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { type NotificationSwitches, notificationSwitchesProvider } from './notification-switches.ts'
import { accountSummaryProvider } from './providers.ts'

const call = 'PUT /me/notification-preferences'

let server: FakeServer
let container: Container
let switches: NotificationSwitches
let preferences: object
beforeEach(async () => {
  preferences = { service_updates: true, promotional: true }
  server = new FakeServer()
    .on('GET /me', () => answerWith({ notification_preferences: preferences }))
    .on(call, ({ body }) => {
      preferences = body
      return answerWith({})
    })
  container = testContainer(server)
  container.listen(accountSummaryProvider, () => {})
  await container.load(accountSummaryProvider)
  switches = container.read(notificationSwitchesProvider.notifier)
})

test('two quick taps never undo one another', async () => {
  await Promise.all([switches.setPromotionalNotifications(false), switches.setServiceUpdateNotifications(false)])
  expect(preferences).toEqual({ service_updates: true, promotional: false })
  await switches.setServiceUpdateNotifications(false)
  expect(preferences).toEqual({ service_updates: false, promotional: false })
  expect(container.read(accountSummaryProvider).value).toMatchObject({ serviceUpdates: false, promotional: false })
})

test('a switch leaves the other one as it was set on another phone', async () => {
  preferences = { service_updates: true, promotional: false }
  await switches.setServiceUpdateNotifications(false)
  expect(preferences).toEqual({ service_updates: false, promotional: false })
})

test('a change whose answer got lost shows and is called no failure, and the switch can be tried again', async () => {
  toastQueue.subscribe(() => {})
  server.on(call, ({ body }) => {
    preferences = body
    throw new TransportFailure('NETWORK')
  })
  await switches.setPromotionalNotifications(false)
  expect(container.read(accountSummaryProvider).value).toMatchObject({ promotional: false })
  expect([switches.state, toastQueue.current]).toEqual([false, undefined])
  server.on(call, refuseWith('SERVER_ERROR', 500, { message: 'نشد' }))
  await switches.setPromotionalNotifications(true)
  expect(toastQueue.current).toMatchObject({ message: 'نشد' })
})
