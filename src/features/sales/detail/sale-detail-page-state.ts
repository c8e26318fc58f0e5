import { ChangeEvent } from '#core/api/event-bus.ts'
import { BackoffPoller } from '#core/api/poller.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { clamp } from '#core/clamp.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { saleDetailProvider } from '../providers.ts'
import type { Sale } from '../sale.ts'

const shortestWait = 5
const longestWait = 300
const pollingCap = 3 * 3_600_000

/** Asks for a sale again and again, at the pace that the server wants, until the server says that it is through. */
export class SaleDetailPageState extends Notifier<null> {
  readonly #sale
  /** The pace so far, in seconds: the same one again changes nothing, even after the poller has given up. */
  #wait: number | null = null
  #poller: BackoffPoller | undefined
  #stopListening = () => {}

  constructor(
    private readonly container: Container,
    private readonly saleId: string,
    private readonly page: { isOnTop: () => boolean },
  ) {
    super(null)
    this.#sale = saleDetailProvider(saleId)
  }

  protected override onOpen() {
    this.#stopListening = this.container.listen(this.#sale, () => this.#syncPolling())
    this.#syncPolling()
  }

  protected override onClose() {
    this.#stopListening()
    this.#pollEvery(null)
  }

  reloadSaleDetail(): Promise<Sale> {
    return this.container.reload(this.#sale)
  }

  #syncPolling() {
    const sale = this.container.read(this.#sale).value
    if (!sale) return
    const wanted = sale.pollAfterSeconds
    this.#pollEvery(wanted === null ? null : clamp(wanted, shortestWait, longestWait))
  }

  #pollEvery(seconds: number | null) {
    if (seconds === this.#wait) return
    this.#wait = seconds
    this.#poller?.stop()
    if (seconds === null) return
    const interval = seconds * 1000
    this.#poller = new BackoffPoller({
      check: () => this.#pollTick(),
      initial: interval,
      maximum: interval,
      cap: pollingCap,
    })
    this.#poller.begin()
  }

  async #pollTick(): Promise<boolean> {
    if (!this.page.isOnTop()) return false
    const known = this.container.read(this.#sale).value?.status.key
    const { pollAfterSeconds, status } = await this.reloadSaleDetail()
    if (status.key !== known) this.#tellOthers()
    return pollAfterSeconds === null
  }

  /** The list, home and the wallet may not have heard of what this page found out. */
  #tellOthers() {
    const bus = this.container.read(appEventBusProvider)
    bus.emit(new ChangeEvent('sale', this.saleId))
    bus.emit(new ChangeEvent('wallet'))
  }
}
