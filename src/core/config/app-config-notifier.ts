import { ApiException } from '#core/api/api-exception.ts'
import type { ApiClient } from '#core/api/client.ts'
import { asIs } from '#core/api/json.ts'
import { copyAfter, type JsonCache } from '#core/api/json-cache.ts'
import type { AsyncValue } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { setCurrentAppearance } from '#core/theme/appearance.ts'
import { AppConfig } from './app-config.ts'

const staleAfter = 60_000

/** Holds the start-up configuration: fetched at the start, after a retry, and when the application comes back. */
export class AppConfigNotifier extends Notifier<AsyncValue<AppConfig>> {
  #lastFetch = Number.NEGATIVE_INFINITY

  constructor(
    private readonly api: Pick<ApiClient, 'get'>,
    private readonly cache: JsonCache,
  ) {
    super({ loading: true })
  }

  protected override onOpen() {
    void this.reload()
    setTimeout(() => this.#showCopy(), copyAfter)
  }

  /** On a network that swallows everything the user need not wait for what lies here already. */
  #showCopy() {
    const copy = this.cache.read('config')
    if (!copy || !this.state.loading || !this.isOpen) return
    try {
      this.state = { loading: true, value: AppConfig.fromJson(copy) }
    } catch {}
  }

  /** What is shown stays until the answer comes. */
  async reload() {
    try {
      const value = await this.#load(isCoveredByCopy)
      this.state = { loading: false, value }
    } catch (error) {
      this.state = { loading: false, value: this.state.value, error }
    }
  }

  /** A failure changes nothing. */
  async refreshIfStale() {
    if (Date.now() - this.#lastFetch < staleAfter) return
    try {
      const value = await this.#load(() => false)
      this.state = { loading: false, value }
    } catch {}
  }

  async #load(coversFailure: (failure: unknown) => boolean): Promise<AppConfig> {
    const config = await this.cache.load('config', {
      fetch: async () => {
        const answer = await this.api.get('/config', asIs)
        this.#lastFetch = Date.now()
        return answer
      },
      read: ({ data }) => AppConfig.fromJson(data),
      coversFailure,
    })
    setCurrentAppearance(config.appearance)
    return config
  }
}

const coveredCategories = new Set(['network', 'server', 'auth', 'rateLimit'])

/** Without an answer, or with one that can't be used, the last good configuration serves. */
const isCoveredByCopy = (failure: unknown) =>
  !(failure instanceof ApiException) || coveredCategories.has(failure.category) || isForeignAnswer(failure)

/** Not the server's own words: the sign-in page of a café's network, for instance, or a firewall's. */
const isForeignAnswer = ({ isNamed, status }: ApiException) => !isNamed && status !== 426 && status !== 503
