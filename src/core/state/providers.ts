import type { Container } from './container.ts'

/**
 * Providers: named values that a container builds when they are first needed, from other providers,
 * and drops when nobody watches them any more.
 */

export interface Provider<T> {
  readonly name: string
  readonly build: (ref: Ref, own: Own<T>) => T
  /** Stays once it is built, watched or not. */
  readonly keep: boolean
  /** How long it stays while nobody watches it, in milliseconds. */
  readonly keepFor?: number
}

export interface KeepOptions {
  readonly keep?: boolean
  readonly keepFor?: number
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

/** A service or a value derived from others. */
export function provider<T>(
  name: string,
  build: Provider<T>['build'],
  { keepFor, keep = !keepFor }: KeepOptions = {},
): Provider<T> {
  return { name, build, keep, keepFor }
}

/** What only start-up can supply, with `override`. */
export function suppliedProvider<T>(name: string): Provider<T> {
  return provider<T>(name, () => {
    throw new Error('overridden in bootstrap')
  })
}

/** A value that loads. While it loads again, and after that fails, the last value stays. */
export interface AsyncValue<T> {
  readonly loading: boolean
  readonly value?: T
  readonly error?: unknown
}

export function asyncProvider<T>(
  name: string,
  load: (ref: Ref) => Promise<T>,
  { keep = false, keepFor }: KeepOptions = {},
): Provider<AsyncValue<T>> {
  return provider<AsyncValue<T>>(name, (ref, own) => followLoad(own, load(ref), own.previous?.value), { keep, keepFor })
}

/** Sets what a load brings or how it fails, and gives the value to show meanwhile. */
export function followLoad<T>(own: Own<AsyncValue<T>>, load: Promise<T>, value: T | undefined): AsyncValue<T> {
  load.then(
    (loaded) => own.set({ loading: false, value: loaded }),
    (error: unknown) => own.set({ loading: false, value, error }),
  )
  return { loading: true, value }
}

/** One provider for each argument, the same one every time. */
export function family<Argument extends string | number, P>(
  make: (argument: Argument) => P,
): (argument: Argument) => P {
  const made = new Map<Argument, P>()
  return (argument) => {
    if (!made.has(argument)) made.set(argument, make(argument))
    return made.get(argument) as P
  }
}
