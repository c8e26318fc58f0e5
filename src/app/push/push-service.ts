import { Broadcast } from '#core/api/broadcast.ts'
import { asIs, decodeJsonMap, readMapField, readStringField } from '#core/api/json.ts'
import {
  apiClientProvider,
  appEventBusProvider,
  authStateProvider,
  environmentConfigProvider,
} from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { type PushListener, type PushMessaging, pushMessaging } from '#platform/push.ts'

const nobody: PushListener = { onToken() {}, onMessage() {} }

const dataOf = (message: string) => readMapField(decodeJsonMap(message), 'data')

/** Messages from the server that arrive while the application is closed or open. */
export class PushService {
  /** In-app routes of tapped messages. */
  readonly routes = new Broadcast<string>()
  #pendingRoute = ''
  #start: Promise<void> | undefined

  constructor(
    private readonly messaging: PushMessaging,
    private readonly settings: Readonly<Record<string, string>>,
    private readonly listener = nobody,
  ) {}

  /** Once in a run; later calls wait for the same start. Without settings push stays off. */
  start(): Promise<void> {
    this.#start ??= this.#connect()
    return this.#start
  }

  async #connect() {
    if (!Object.values(this.settings).some(Boolean)) return
    const launch = await this.messaging.connect(this.settings, this.listener)
    if (launch) this.#pendingRoute = readStringField(dataOf(launch), 'route')
  }

  /** The route of the message that started the application, once. */
  takePendingRoute(): string {
    const route = this.#pendingRoute
    this.#pendingRoute = ''
    return route
  }
}

export const pushServiceProvider = provider('pushService', (ref) => {
  const { container } = ref
  const bus = container.read(appEventBusProvider)
  let token: string | undefined
  /** Messages go to whoever is signed in. */
  const registerToken = () => {
    if (!token || container.read(authStateProvider) !== 'signedIn') return
    const body = { token, provider: 'fcm' }
    container
      .read(apiClientProvider)
      .put('/me/push-token', body, asIs)
      .catch(() => {})
  }
  ref.onDispose(container.listen(authStateProvider, registerToken))
  return new PushService(pushMessaging, container.read(environmentConfigProvider).serviceSettings, {
    onToken(given) {
      token = given
      registerToken()
    },
    onMessage: (message) => bus.emitForPush(dataOf(message)),
  })
})
