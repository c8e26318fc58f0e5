import { type Build, Cell, type KeepOptions } from './cell.ts'

/**
 * A named value that a container builds when it is first needed, from other providers,
 * and drops when nobody watches it any more.
 */
export interface Provider<T> extends KeepOptions {
  readonly name: string
  readonly build: (ref: Ref, own: Own<T>) => T
}

/** A builder's way to other providers. */
export interface Ref {
  readonly container: Container
  /** Reads a provider and builds this one again when that value, or the selected part of it, changes. */
  watch<V>(provider: Provider<V>): V
  watch<V, Part>(provider: Provider<V>, select: (value: V) => Part): Part
  /** Reads a provider without following it. */
  read<V>(provider: Provider<V>): V
  /** Runs when this build is over: the provider is built again or dropped. */
  onDispose(cleanup: () => void): void
}

/** A builder's way to its own value. */
export interface Own<T> {
  /** The value before this build, if there was one. */
  readonly previous: T | undefined
  /** Replaces the value later on. Does nothing once this build is over. */
  set(value: T): void
}

/** A value that loads. While it loads again, and after that fails, the last value stays. */
export interface AsyncValue<T> {
  readonly loading: boolean
  readonly value?: T
  readonly error?: unknown
}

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
      const provider: Provider<T> = this.#overrides.get(target) ?? target
      const make = (build: Build<T>) => provider.build(this.#refOf(build), build)
      cell = new Cell(make, provider, () => this.#cells.delete(target))
      this.#cells.set(target, cell)
    }
    return cell
  }

  #refOf(build: Build<any>): Ref {
    return {
      container: this,
      watch: (source: Provider<any>, select = (value: any) => value) => build.watch(this.cell(source), select),
      read: (source) => this.read(source),
      onDispose: (cleanup) => build.onDispose(cleanup),
    }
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
