import type { ChangeEvent, ChangeScope } from '#core/api/event-bus.ts'
import { followRecord } from '#core/api/follow-record.ts'
import { copyAfter } from '#core/api/json-cache.ts'
import { changeEventsProvider, sessionCounterProvider } from '#core/api/providers.ts'
import { isOutdated } from '#core/api/shared-data.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { KeepOptions } from '#core/state/cell.ts'
import type { AsyncValue, Container, Own, Provider, Ref } from '#core/state/container.ts'
import { followLoad, provider } from '#core/state/providers.ts'

interface UserDataOptions<T> extends KeepOptions {
  /** Loads again when one of these has changed elsewhere, and when the application comes back to the front. */
  readonly reloadOn?: readonly ChangeScope[]
  /**
   * Shows the last value until the next session's has come, however long that takes: only for what is no user's own, such
   * as a tool's form.
   */
  readonly keepsValue?: boolean
  /** Narrows `reloadOn` to changes of this one order, sale … */
  readonly subjectId?: string
  /** The last copy, which shows when the first load takes long. */
  readonly copy?: (ref: Ref) => T | undefined
}

/**
 * Data of the signed-in user. It loads again after every sign-in and sign-out,
 * and nothing of the session before is shown meanwhile.
 */
export function userDataProvider<T>(
  name: string,
  load: (ref: Ref) => Promise<T>,
  { keep = false, keepFor, keepsValue = false, reloadOn = [], subjectId, copy }: UserDataOptions<T> = {},
): Provider<AsyncValue<T>> {
  const sessions = new WeakMap<Container, number>()
  const userData: Provider<AsyncValue<T>> = provider<AsyncValue<T>>(
    name,
    (ref, own) => {
      const session = ref.watch(sessionCounterProvider)
      const isSameUser = sessions.get(ref.container) === session
      const value = isSameUser || keepsValue ? own.previous?.value : undefined
      const isOfOthers = !isSameUser && value !== undefined
      if (!isOfOthers) sessions.set(ref.container, session)
      if (reloadOn.length > 0) {
        const askedAt = Date.now()
        const reload = ({ scope }: ChangeEvent) => {
          // What is no user's own changes as seldom as goods and prices do.
          const mayStay = keepsValue && scope === 'all' && !isOutdated(askedAt)
          if (!mayStay || ref.container.read(userData).error !== undefined) ref.container.invalidate(userData)
        }
        ref.onDispose(ref.watch(changeEventsProvider).follow(reloadOn, reload, subjectId))
      }
      if (copy && value === undefined) {
        const showCopy = () => ref.container.read(userData).loading && own.set({ loading: true, value: copy(ref) })
        const timer = setTimeout(showCopy, copyAfter)
        ref.onDispose(() => clearTimeout(timer))
      }
      const loading = load(ref)
      if (isOfOthers) {
        const gone = new AbortController()
        ref.onDispose(() => gone.abort())
        const onLoaded = () => void sessions.set(ref.container, session)
        loading.then(onLoaded, () => loadInTime(own, () => load(ref), gone.signal, onLoaded).catch(unlessRefused))
      }
      return followLoad(own, loading, value)
    },
    { keep, keepFor },
  )
  return userData
}

const retryAfter = 5000

/** Repeats a load that has failed. */
async function loadInTime<T>(
  own: Own<AsyncValue<T>>,
  load: () => Promise<T>,
  signal: AbortSignal,
  onLoaded: () => void,
) {
  for await (const value of followRecord(load, { isActive: () => false, wait: () => retryAfter, signal })) {
    onLoaded()
    own.set({ loading: false, value })
  }
}
