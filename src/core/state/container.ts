import { Cell } from './cell.ts'
import type { AsyncValue, Provider } from './providers.ts'

/** Holds the values of providers: one container for the application, one for each test. */
export class Container {
  readonly #cells = new Map<Provider<any>, Cell<any>>()
  readonly #overrides = new Map<Provider<any>, Provider<any>>()

  /** Gives a provider its value from outside; to be called before anyone reads it. */
  override<T>(target: Provider<T>, value: T): this {
    this.#overrides.set(target, { name: target.name, build: () => value, keep: true })
    return this
  }

  cell<T>(target: Provider<T>): Cell<T> {
    let cell = this.#cells.get(target)
    if (!cell) {
      cell = new Cell<T>(this.#overrides.get(target) ?? target, this, () => this.#cells.delete(target))
      this.#cells.set(target, cell)
    }
    return cell
  }

  read<T>(target: Provider<T>): T {
    const cell = this.cell(target)
    const value = cell.get()
    cell.dropWhenIdle()
    return value
  }

  /** Calls the listener after the value has changed, once for all changes made in one go. */
  listen<T>(target: Provider<T>, listener: (value: T) => void): () => void {
    const cell = this.cell(target)
    let seen = cell.get()
    let waiting = false
    let listening = true
    const unsubscribe = cell.subscribe(() => {
      if (waiting) return
      waiting = true
      queueMicrotask(() => {
        waiting = false
        if (!listening) return
        const value = cell.get()
        if (Object.is(value, seen)) return
        seen = value
        listener(value)
      })
    })
    return () => {
      listening = false
      unsubscribe()
    }
  }

  /** Has a provider built again, at once when someone watches it. */
  invalidate(target: Provider<any>) {
    this.#cells.get(target)?.outdate('stale')
  }

  /** Hands a watched provider a newer value than its own load would bring, such as the answer to a change. */
  replace<T>(target: Provider<T>, value: T) {
    this.#cells.get(target)?.replace(value)
  }

  /** The value of a provider that loads, once it has loaded. */
  load<T>(target: Provider<AsyncValue<T>>): Promise<T> {
    return new Promise((resolve, reject) => {
      const cell = this.cell(target)
      const look = () => {
        const { loading, error, value } = cell.get()
        if (loading) return
        unsubscribe()
        if (error === undefined) resolve(value as T)
        else reject(error)
      }
      const unsubscribe = cell.subscribe(look)
      look()
    })
  }

  /** Loads a provider anew and gives its new value. */
  reload<T>(target: Provider<AsyncValue<T>>): Promise<T> {
    this.invalidate(target)
    return this.load(target)
  }

  dispose() {
    for (const cell of [...this.#cells.values()]) cell.drop()
  }
}
