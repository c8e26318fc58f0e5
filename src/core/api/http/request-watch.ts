import { TransportFailure } from './http-transport.ts'

/** Ends a request that its caller cancels or that falls silent. The signal's reason is the failure. */
export class RequestWatch {
  readonly #controller = new AbortController()
  readonly #cancel = () => this.#controller.abort(new TransportFailure('CANCELLED'))
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(private readonly caller: AbortSignal | undefined) {
    caller?.addEventListener('abort', this.#cancel)
    if (caller?.aborted) this.#cancel()
  }

  get signal(): AbortSignal {
    return this.#controller.signal
  }

  /** The next sign of life has to come within this time. */
  expectWithin(milliseconds: number) {
    clearTimeout(this.#timer)
    this.#timer = setTimeout(() => this.#controller.abort(new TransportFailure('TIMEOUT')), milliseconds)
  }

  end() {
    clearTimeout(this.#timer)
    this.caller?.removeEventListener('abort', this.#cancel)
  }
}

/** Silence allowed while a request goes out, and until its answer goes on. */
export const sendTimeout = 30_000
export const defaultAnswerTimeout = 30_000
