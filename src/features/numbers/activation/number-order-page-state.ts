import { startCountdown } from '#core/api/countdown.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { BackoffPoller } from '#core/api/poller.ts'
import { appEventBusProvider, changeEventsProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import { clamp } from '#core/clamp.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast } from '#ui/overlays/toast.ts'
import { numberServiceLocation, numberServicesLocation } from '../locations.ts'
import { NumberActivation } from '../number-activation.ts'
import { activationProvider, virtualNumberRepositoryProvider } from '../providers.ts'
import { announceCode, announceRefund } from './announcements.ts'
import { confirmCancellation } from './confirm-cancellation.ts'

interface NumberOrderValues {
  readonly showsCodes: boolean
  /** The user's request is on its way. */
  readonly cancelling: boolean
  /** A reload that the user asked for; the others happen quietly. */
  readonly refreshing: boolean
  /** The page keeps asking how things stand. */
  readonly isFollowing: boolean
  /** How often a code came while the page was open. */
  readonly arrivals: number
  /** When the number's time is over, by the phone's clock. */
  readonly endsAt: Date | null
}

/** What the parts of the page get. */
export interface NumberOrderProps {
  readonly activation: NumberActivation
  readonly values: NumberOrderValues
  readonly page: NumberOrderPageState
}

/** While something is under way that takes seconds. */
const fast = { initial: 1_500, maximum: 3_000, cap: 120_000 }
const usual = { initial: 4_000, cap: 45 * 60_000 }
const usualWait = 10
const shortestWait = 4
const longestWait = 30

/** Between a reload and the next one that nobody waits for. */
const reloadGap = 1_500

/** A slow answer makes the end seem later than it is, so the earliest is taken unless they are further apart than this. */
const slowestAnswer = 60_000

/** Follows one number from its payment to its end, and the money back where it ended unused. */
export class NumberOrderPageState extends SendingNotifier<NumberOrderValues> {
  readonly #activation
  #last: NumberActivation | undefined
  /** The longest wait of the present poller in seconds, 0 for the fast one: the same again changes nothing, even after it has given up. */
  #pace: number | null = null
  /** How long that one goes on. */
  #cap = usual.cap
  #poller: BackoffPoller | undefined
  #reloadedAt = Number.NEGATIVE_INFINITY
  #hasReloadedAtEnd = false
  #wasOnTop = true
  #stopCountdown = () => {}
  #stops: readonly (() => void)[] = []

  constructor(
    container: Container,
    private readonly navigator: Navigator,
    private readonly page: { readonly pageId: number; readonly activationId: string },
  ) {
    super(container, {
      showsCodes: true,
      cancelling: false,
      refreshing: false,
      isFollowing: false,
      arrivals: 0,
      endsAt: null,
    })
    this.#activation = activationProvider(page.activationId)
  }

  protected override onOpen() {
    const { container, navigator } = this
    this.#stops = [
      container.listen(this.#activation, () => this.#follow()),
      container
        .read(changeEventsProvider)
        .follow(['virtual_number', 'order'], () => this.refreshNumberOrderThrottled()),
      navigator.subscribe(() => this.#onNavigation()),
    ]
    this.#follow()
  }

  protected override onClose() {
    for (const stop of this.#stops) stop()
    this.#syncPolling(undefined)
    this.#syncCountdown(undefined)
  }

  reload(): Promise<NumberActivation> {
    this.#reloadedAt = performance.now()
    return this.container.reload(this.#activation)
  }

  refresh() {
    return this.send('refreshing', () => this.reload())
  }

  /** For changes heard of from elsewhere, of which several may come at once. */
  refreshNumberOrderThrottled() {
    if (this.isOpen && performance.now() - this.#reloadedAt >= reloadGap) void this.#tryReload()
  }

  showCodes(showsCodes: boolean) {
    this.update({ showsCodes })
  }

  async cancelNumber({ id, amount }: NumberActivation) {
    if (!(await confirmCancellation(amount)) || !this.isOpen) return
    const numbers = this.container.read(virtualNumberRepositoryProvider)
    const isDone = async () => {
      const { isCancelling, isCancelled } = await this.reload()
      return isCancelling || isCancelled
    }
    const { arrivals } = this.state
    await this.send('cancelling', () => unlessDone(numbers.cancelActivation(id), isDone, { onlyOnce: true }), {
      onDone: (message) => {
        showSuccessToast(message, copyText('درخواست لغو ثبت شد.'))
        return this.#tryReload()
      },
      onRefused: (refusal) => {
        // The code that it got meanwhile says why it can't be cancelled.
        if (this.state.arrivals === arrivals) this.showFailure(refusal)
      },
    })
  }

  buyAgain({ serviceId, countryId }: NumberActivation) {
    this.navigator.replace(
      serviceId === null ? numberServicesLocation : numberServiceLocation(String(serviceId), countryId),
    )
  }

  async #tryReload() {
    await this.reload().catch(() => {})
  }

  /** Takes up what a reload has brought; its start is told of too. */
  #follow() {
    const activation = this.container.read(this.#activation).value
    const last = this.#last
    this.#last = activation
    this.#syncPolling(activation)
    this.#syncCountdown(activation)
    if (activation && last && activation !== last) this.#announce(last, activation)
  }

  #announce(last: NumberActivation, activation: NumberActivation) {
    if (activation.sms.length > last.sms.length) {
      this.update({ arrivals: this.state.arrivals + 1 })
      announceCode()
    }
    const { refund } = activation
    const hasReturned = refund?.state === 'settled' && last.refund?.state !== 'settled'
    if (hasReturned) announceRefund(refund.amount)
    if (hasReturned || (activation.isTerminal && !last.isTerminal)) this.#tellOthers(activation)
  }

  /** Order, wallet and home show what became of the number and its price. */
  #tellOthers({ orderId }: NumberActivation) {
    const bus = this.container.read(appEventBusProvider)
    // This page knows already.
    this.#reloadedAt = performance.now()
    bus.emit(new ChangeEvent('order', orderId))
    bus.emit(new ChangeEvent('wallet'))
  }

  #syncPolling(activation: NumberActivation | undefined) {
    if (!activation || NumberActivation.isSettled(activation)) return this.#pollWith(null)
    const { isCancelling, isTerminal, pollAfterSeconds } = activation
    const isQuick = isCancelling || isTerminal
    const pace = isQuick ? 0 : clamp(pollAfterSeconds ?? usualWait, shortestWait, longestWait)
    // Money may take days; a number that is being cancelled says so until it is.
    this.#pollWith(pace, isTerminal ? fast.cap : usual.cap)
  }

  #pollWith(pace: number | null, cap = usual.cap) {
    if (pace === this.#pace && cap === this.#cap) return
    this.#pace = pace
    this.#cap = cap
    this.#poller?.stop()
    this.#poller = undefined
    if (pace === null) return
    this.#poller = new BackoffPoller({
      ...(pace === 0 ? fast : { ...usual, maximum: pace * 1000 }),
      cap,
      check: async () => this.#isOnTop && NumberActivation.isSettled(await this.reload()),
      onStop: () => this.update({ isFollowing: false }),
    })
    this.#poller.begin()
    this.update({ isFollowing: true })
  }

  #syncCountdown(activation: NumberActivation | undefined) {
    const endsAt = activation && !activation.isTerminal ? activation.endsAt : null
    const known = this.state.endsAt
    const difference = endsAt && known && endsAt.getTime() - known.getTime()
    if (endsAt === known || (difference !== null && difference >= 0 && difference < slowestAnswer)) return
    this.#stopCountdown()
    this.update({ endsAt })
    if (endsAt) this.#stopCountdown = startCountdown({ until: endsAt }, (seconds) => this.#onSecond(seconds))
  }

  #onSecond(seconds: number) {
    if (seconds > 0 || this.#hasReloadedAtEnd) return
    this.#hasReloadedAtEnd = true
    this.refreshNumberOrderThrottled()
  }

  get #isOnTop() {
    return this.navigator.current.id === this.page.pageId
  }

  /** Beneath another page it asks nothing; whoever comes back sees at once how things stand. */
  #onNavigation() {
    const isOnTop = this.#isOnTop
    if (isOnTop && !this.#wasOnTop) this.#poller?.start()
    this.#wasOnTop = isOnTop
  }
}
