import { Broadcast } from '#core/api/broadcast.ts'
import { asIs, decodeJsonMap, type JsonMap, readMapField, readMapOrNull, readStringField } from '#core/api/json.ts'
import {
  apiClientProvider,
  appEventBusProvider,
  authStateProvider,
  environmentConfigProvider,
} from '#core/api/providers.ts'
import type { AuthState } from '#core/api/session/auth-state.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { type PushMessaging, pushMessaging } from '#platform/push.ts'
import { channelFor, pushNotificationChannels } from './notification-channels.ts'

const dataOf = (message: string) => readMapField(decodeJsonMap(message), 'data')

/** Messages from the server that arrive while the application is closed or open. They go to whoever is signed in. */
class PushService {
  /** In-app routes of tapped messages. */
  readonly routes = new Broadcast<string>()
  /** Until the pages can be seen nobody opens routes: the latest waits. */
  #pendingRoute = ''
  #isTaken = false
  #isConnected = false
  #start: Promise<void> | undefined
  #lastChange: Promise<unknown> = Promise.resolve()
  /** Until the server has it, nothing reaches this phone. */
  #unsentToken = ''

  constructor(
    private readonly container: Container,
    private readonly messaging: PushMessaging,
  ) {}

  /** Once in a run; later calls wait for the same start. Without settings push stays off. */
  start(): Promise<void> {
    this.#start ??= this.#connect()
    return this.#start
  }

  async #connect() {
    const settings = this.container.read(environmentConfigProvider).serviceSettings
    if (!Object.values(settings).some(Boolean)) return
    const launch = await this.messaging.connect(settings, pushNotificationChannels(), {
      onToken: (token) => this.registerToken(token),
      onMessage: (message) => this.showForegroundNotification(message),
      onOpened: (message) => this.handleOpenedMessage(message),
    })
    if (launch) this.#pendingRoute ||= readStringField(dataOf(launch), 'route')
    this.#isConnected = true
  }

  /** Has the messages of whoever is signed in come to this phone. */
  async followSessions() {
    await this.start()
    if (!this.#isConnected) return
    this.container.listen(authStateProvider, (state) => this.#followSession(state))
    // The phone is back in the user's hand or in the network.
    this.container.read(appEventBusProvider).follow(['all'], () => void this.#sendToken())
    this.#followSession(this.container.read(authStateProvider))
  }

  /**
   * One after the other, however fast users come and go. A start without a session unregisters again: the phone may
   * have been offline when the last one ended.
   */
  #followSession(state: AuthState) {
    if (state === 'unknown') return
    this.#unsentToken = ''
    const change = () => (state === 'signedIn' ? this.messaging.register() : this.messaging.unregister())
    this.#lastChange = this.#lastChange.then(change).catch(() => {})
  }

  /** The route of the message that was tapped before anyone listened, once. */
  takePendingRoute(): string {
    this.#isTaken = true
    const route = this.#pendingRoute
    this.#pendingRoute = ''
    return route
  }

  registerToken(token: string) {
    this.#unsentToken = token
    void this.#sendToken()
  }

  async #sendToken() {
    const token = this.#unsentToken
    if (!token || this.container.read(authStateProvider) !== 'signedIn') return
    try {
      await this.container.read(apiClientProvider).put('/me/push-token', { token, provider: 'fcm' }, asIs)
      if (token === this.#unsentToken) this.#unsentToken = ''
    } catch {
      // Another time.
    }
  }

  showForegroundNotification(message: string) {
    // It was for the user who has just left.
    if (this.container.read(authStateProvider) === 'signedOut') return
    const data = dataOf(message)
    this.#tellOfChange(data)
    const notification = readMapOrNull(decodeJsonMap(message), 'notification')
    // Without one, open pages only load again.
    if (!notification) return
    const text = { title: readStringField(notification, 'title'), body: readStringField(notification, 'body') }
    this.messaging.show(channelFor(readStringField(data, 'type')), text, message)
  }

  /** In the background nobody sees what open pages would load: there they hear of it on the way back. */
  #tellOfChange(data: JsonMap) {
    const tell = () => this.container.read(appEventBusProvider).emitForPush(data)
    if (!appLifecycle.isPaused) return tell()
    const stopWaiting = appLifecycle.listen(() => {
      stopWaiting()
      tell()
    })
  }

  handleOpenedMessage(message: string) {
    const data = dataOf(message)
    this.#tellOfChange(data)
    const route = readStringField(data, 'route')
    if (!route.startsWith('/')) return
    if (this.#isTaken) this.routes.emit(route)
    else this.#pendingRoute = route
  }
}

export const pushMessagingProvider = provider('pushMessaging', () => pushMessaging)

export const pushServiceProvider = provider(
  'pushService',
  ({ container }) => new PushService(container, container.read(pushMessagingProvider)),
)
