import type { KeepOptions } from '#core/state/cell.ts'
import type { AsyncValue, Provider, Ref } from '#core/state/container.ts'
import { asyncProvider } from '#core/state/providers.ts'
import { changeEventsProvider } from './providers.ts'

/** How long goods and prices are shown without asking again. */
const freshFor = 5 * 60_000

/** Also when the phone's clock has been put back since. */
export const isOutdated = (askedAt: number) => Math.abs(Date.now() - askedAt) > freshFor

/**
 * Data that is the same for everybody, such as goods and their prices. It loads again when the application comes back
 * after a while, and what has failed at the first chance.
 */
export function sharedDataProvider<T>(
  name: string,
  load: (ref: Ref) => Promise<T>,
  options?: KeepOptions,
): Provider<AsyncValue<T>> {
  const build = (ref: Ref) => {
    const askedAt = Date.now()
    const reload = () => {
      const hasFailed = ref.container.read(data).error !== undefined
      if (hasFailed || isOutdated(askedAt)) ref.container.invalidate(data)
    }
    ref.onDispose(ref.watch(changeEventsProvider).follow(['all'], reload))
    return load(ref)
  }
  const data = asyncProvider<T>(name, build, options)
  return data
}
