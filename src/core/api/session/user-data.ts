import type { ChangeScope } from '#core/api/event-bus.ts'
import { copyAfter } from '#core/api/json-cache.ts'
import { changeEventsProvider, sessionCounterProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import {
  type AsyncValue,
  followLoad,
  type KeepOptions,
  type Provider,
  provider,
  type Ref,
} from '#core/state/providers.ts'

interface UserDataOptions<T> extends KeepOptions {
  /** Loads again when one of these has changed elsewhere, and when the application comes back to the front. */
  readonly reloadOn?: readonly ChangeScope[]
  /** Shows the last value until the next session's has come: only for what is no user's own, such as a tool's form. */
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
      sessions.set(ref.container, session)
      if (reloadOn.length > 0) {
        const reload = () => ref.container.invalidate(userData)
        ref.onDispose(ref.watch(changeEventsProvider).follow(reloadOn, reload, subjectId))
      }
      if (copy && value === undefined) {
        const showCopy = () => ref.container.read(userData).loading && own.set({ loading: true, value: copy(ref) })
        const timer = setTimeout(showCopy, copyAfter)
        ref.onDispose(() => clearTimeout(timer))
      }
      return followLoad(own, load(ref), value)
    },
    { keep, keepFor },
  )
  return userData
}
