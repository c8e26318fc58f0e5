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

  async ask(question: (signal: AbortSignal) => Promise<Answer>) {
    this.#question.abort()
    const { signal } = (this.#question = new AbortController())
    this.state = { loading: true, value: this.state.value }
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
