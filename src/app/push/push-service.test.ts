import { expect, test, vi } from 'vitest'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider, authStateProvider } from '#core/api/providers.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import type { PushListener, PushMessaging } from '#platform/push.ts'
import { pushMessagingProvider, pushServiceProvider } from './push-service.ts'

/** A phone that gets another token with every registration, and whose user takes a while to answer its question. */
class FakeMessaging implements PushMessaging {
  readonly steps: string[] = []
  readonly shown: string[] = []
  listener: PushListener | undefined

  async connect(_settings: object, _channels: object, listener: PushListener) {
    this.listener = listener
    return null
  }
  async register() {
    this.steps.push('register')
    await new Promise((resolve) => setTimeout(resolve, 5))
    this.steps.push('registered')
    this.listener!.onToken(`token ${this.steps.length}`)
  }
  async unregister() {
    this.steps.push('unregister')
  }
  show(channel: string, { title }: { title: string }) {
    this.shown.push(`${channel}: ${title}`)
  }
}

async function startPush() {
  const server = new FakeServer().on('PUT /me/push-token', answerWith({}))
  const messaging = new FakeMessaging()
  const container = testContainer(server, { serviceSettings: { project: 'test' } })
  container.override(pushMessagingProvider, messaging)
  await container.read(pushServiceProvider).followSessions()
  await vi.waitFor(() => expect(messaging.steps).toEqual(['unregister']))
  const changes: string[] = []
  container.read(appEventBusProvider).listen(({ scope, subjectId }) => changes.push(subjectId ?? scope))
  const comeBack = () => container.read(appEventBusProvider).emit(new ChangeEvent('all'))
  return { server, messaging, changes, comeBack, auth: container.read(authStateProvider.notifier) }
}

test('each user gets a token of their own, and between two users there is none', async () => {
  const { server, messaging, auth } = await startPush()
  const tokens = () => server.received('PUT /me/push-token').map(({ body }) => body.token)
  await auth.markSignedIn()
  await vi.waitFor(() => expect(messaging.steps.at(-1)).toBe('register'))
  await auth.signOutLocally()
  await Promise.resolve()
  await auth.markSignedIn()
  await vi.waitFor(() => expect(tokens()).toHaveLength(2))
  expect(messaging.steps).toEqual(['unregister', 'register', 'registered', 'unregister', 'register', 'registered'])
  expect(tokens().at(-1)).toBe('token 6')
})

test('a token that could not be sent goes out when the phone is back, once', async () => {
  const { server, auth, comeBack } = await startPush()
  const sent = () => server.received('PUT /me/push-token').length
  server.on('PUT /me/push-token', refuseWith('SERVER_ERROR', 500))
  await auth.markSignedIn()
  await vi.waitFor(() => expect(sent()).toBeGreaterThan(0))
  await new Promise((resolve) => setTimeout(resolve, 20))
  const refused = sent()
  server.on('PUT /me/push-token', answerWith({}))
  for (let times = 0; times < 3; times++) {
    comeBack()
    await new Promise((resolve) => setTimeout(resolve, 20))
  }
  expect(sent()).toBe(refused + 1)
})

test('a message has open pages load again and shows where it says something; one that comes too late does neither', async () => {
  const { messaging, changes, auth } = await startPush()
  await auth.markSignedIn()
  const receive = (data: object, title?: string) =>
    messaging.listener!.onMessage(JSON.stringify({ data, ...(title && { notification: { title, body: '' } }) }))
  receive({ type: 'order.completed', order_id: 42 })
  receive({ type: 'ticket.replied' }, 'پاسخ')
  receive({}, 'سلام')
  await Promise.resolve()
  expect(changes).toEqual(['42', 'notifications', 'support', 'notifications', 'notifications'])
  expect(messaging.shown).toEqual(['support: پاسخ', 'orders: سلام'])

  await auth.signOutLocally()
  receive({ type: 'order.completed', order_id: 43 }, 'تحویل شد')
  await Promise.resolve()
  expect([changes.length, messaging.shown.length]).toEqual([5, 2])
})

test('what comes while nobody looks is shown by the phone, and open pages hear of it on the way back', async () => {
  const { messaging, changes, auth } = await startPush()
  await auth.markSignedIn()
  appLifecycle.change('paused')
  messaging.listener!.onMessage('{"data":{"type":"ticket.replied"},"notification":{"title":"پاسخ"}}')
  await Promise.resolve()
  expect([messaging.shown, changes]).toEqual([['support: پاسخ'], []])
  for (const state of ['resumed', 'paused', 'resumed'] as const) appLifecycle.change(state)
  await Promise.resolve()
  expect(changes).toEqual(['support', 'notifications'])
})
