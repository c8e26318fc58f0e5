import { beforeEach, expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { Container } from '#core/state/container.ts'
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

test('after a failure the switch can be tried again', async () => {
  server.on(call, refuseWith('SERVER_ERROR', 500))
  await switches.setPromotionalNotifications(false)
  expect([switches.state, server.received('GET /me').length]).toEqual([false, 1])
})
