import { appLifecycle } from '#platform/lifecycle.ts'
import { ApiException } from './api-exception.ts'

interface PollerSettings {
  /** True when there is nothing left to wait for; a failure counts as false. */
  readonly check: () => boolean | Promise<boolean>
  /** The first wait, in milliseconds. */
  readonly initial: number
  /** The longest wait between two checks. */
  readonly maximum: number
  /** Stops for good this long after `begin`, not counting what passes without a connection. */
  readonly cap: number
  readonly onStop?: () => void
}

const growth = 1.5

/** Asks again and again whether work on the server is done, ever more slowly, and never in the background. */
export class BackoffPoller {
  #interval: number
  #timer: ReturnType<typeof setTimeout> | undefined
  /** Not by the phone's clock: that may be set right meanwhile. */
  #beganAt: number | undefined
  #checkedAt = 0
  #isStopped = false
  #isPaused = false
  /** The latest chain of checks: an older one that still waits for its answer arms no timer of its own. */
  #chain = 0
  #stopListening = () => {}

  constructor(
    private readonly settings: PollerSettings,
    private readonly lifecycle = appLifecycle,
  ) {
    this.#interval = settings.initial
  }

  /** Starts the waiting; the first check comes after the first wait. */
  begin() {
    this.#beganAt = this.#checkedAt = performance.now()
    this.#isPaused = this.lifecycle.isPaused
    this.#stopListening = this.lifecycle.listen((state) => {
      this.#isPaused = state === 'paused'
      if (this.#isPaused) clearTimeout(this.#timer)
      else this.start()
    })
    this.#scheduleNext()
  }

  /** Checks at once, with short waits again. */
  start() {
    if (this.#isStopped) return
    clearTimeout(this.#timer)
    this.#interval = this.settings.initial
    void this.#tick(++this.#chain)
  }

  stop() {
    if (this.#isStopped) return
    this.#isStopped = true
    clearTimeout(this.#timer)
    this.#stopListening()
    this.settings.onStop?.()
  }

  async #tick(chain: number) {
    if (this.#isStopped || this.#isPaused) return
    if (await this.#isDone()) return this.stop()
    if (chain !== this.#chain) return
    this.#interval = Math.trunc(Math.min(this.#interval * growth, this.settings.maximum))
    this.#scheduleNext()
  }

  async #isDone(): Promise<boolean> {
    const before = this.#checkedAt
    try {
      return await this.settings.check()
    } catch (failure) {
      const isCutOff = failure instanceof ApiException && failure.category === 'network'
      if (isCutOff && this.#beganAt !== undefined) this.#beganAt += performance.now() - before
      return false
    } finally {
      this.#checkedAt = performance.now()
    }
  }

  #scheduleNext() {
    if (this.#isStopped || this.#isPaused) return
    if (this.#beganAt !== undefined && performance.now() - this.#beganAt > this.settings.cap) return this.stop()
    this.#timer = setTimeout(() => this.#tick(this.#chain), this.#interval)
  }
}
