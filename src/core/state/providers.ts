import type { KeepOptions } from './cell.ts'
import type { AsyncValue, Own, Provider, Ref } from './container.ts'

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
