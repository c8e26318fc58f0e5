import { Broadcast } from '#core/api/broadcast.ts'
import { readStringField } from '#core/api/json.ts'
import { environmentConfigProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { type PushMessaging, pushMessaging } from '#platform/push.ts'

/** Messages from the server that arrive while the application is closed or open. */
export class PushService {
  /** In-app routes of tapped messages. */
  readonly routes = new Broadcast<string>()
  #pendingRoute = ''
  #start: Promise<void> | undefined

  constructor(
    private readonly messaging: PushMessaging | null,
    private readonly settings: Readonly<Record<string, string>>,
  ) {}

  /** Once in a run; later calls wait for the same start. Without settings push stays off. */
  start(): Promise<void> {
    this.#start ??= this.#connect()
    return this.#start
  }

  async #connect() {
    if (!this.messaging || !Object.values(this.settings).some(Boolean)) return
    const launch = await this.messaging.connect(this.settings)
    if (launch) this.#pendingRoute = readStringField(launch, 'route')
  }

  /** The route of the message that started the application, once. */
  takePendingRoute(): string {
    const route = this.#pendingRoute
    this.#pendingRoute = ''
    return route
  }
}

export const pushServiceProvider = provider(
  'pushService',
  (ref) => new PushService(pushMessaging, ref.watch(environmentConfigProvider).serviceSettings),
)
