/** Tells its listeners what happens while they listen; nothing is kept for later ones. */
export class Broadcast<T> {
  readonly #subscriptions = new Set<{ readonly listener: (event: T) => void }>()

  /** Gives the function that ends the listening. */
  readonly listen = (listener: (event: T) => void): (() => void) => {
    const subscription = { listener }
    this.#subscriptions.add(subscription)
    return () => this.#subscriptions.delete(subscription)
  }

  /** Returns before anyone is told. */
  emit(event: T) {
    for (const subscription of this.#subscriptions) {
      queueMicrotask(() => {
        if (this.#subscriptions.has(subscription)) subscription.listener(event)
      })
    }
  }
}
