import { rest } from '#core/rest.ts'
import type { AsyncValue } from './container.ts'
import { Notifier } from './notifier.ts'

/**
 * The answer to the newest of several questions, such as what something costs while it is typed. It ends those before
 * it; their answer stays in sight until the new one is there.
 */
export class LatestAnswer<Answer> extends Notifier<AsyncValue<Answer>> {
  #question = new AbortController()

  constructor() {
    super({ loading: false })
  }

  protected override onClose() {
    this.#question.abort()
  }

  /** After that many milliseconds of `pause`, for a question that changes while somebody types. */
  async ask(question: (signal: AbortSignal) => Promise<Answer>, { pause = 0 } = {}) {
    this.#question.abort()
    const { signal } = (this.#question = new AbortController())
    this.state = { loading: true, value: this.state.value }
    if (pause > 0) await rest(pause, signal)
    if (signal.aborted) return
    try {
      const value = await question(signal)
      if (!signal.aborted) this.state = { loading: false, value }
    } catch (error) {
      if (!signal.aborted) this.state = { loading: false, error }
    }
  }

  /** There is nothing to ask any more. */
  clear() {
    this.#question.abort()
    this.state = { loading: false }
  }
}
