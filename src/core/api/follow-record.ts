import { appLifecycle } from '#platform/lifecycle.ts'
import { type ApiErrorCode, ApiException } from './api-exception.ts'

/** After these nobody will ever answer differently. */
const final: readonly ApiErrorCode[] = ['NOT_FOUND', 'FORBIDDEN', 'AUTH_REQUIRED', 'SESSION_REVOKED', 'ACCOUNT_BLOCKED']

/** A server that answers without the record again and again won't bring it any more. */
const mostWithout = 10

/** Unlike a page that a hotel's network sends in its place. */
const lacksRecord = ({ kind, isNamed, status }: ApiException) => kind === 'UNKNOWN' && !isNamed && status === null

interface FollowOptions<Item> {
  readonly isActive: (item: Item) => boolean
  /** Milliseconds before the next read: before the first one `reads` is 0, and `last` is absent until one succeeds. */
  readonly wait: (reads: number, last?: Item) => number
  /** The only way to end it from outside: a generator that waits can't be closed. */
  readonly signal: AbortSignal
}

/**
 * Reads something until it is finished, one read at a time; rests in the background and reads at once on return.
 * A failed read is repeated, unless what is read is gone, no longer the user's, or never in the answer.
 */
export async function* followRecord<Item>(
  read: () => Promise<Item>,
  { isActive, wait, signal }: FollowOptions<Item>,
): AsyncGenerator<Item> {
  let last: Item | undefined
  let without = 0
  for (let reads = 0; ; reads += 1) {
    await rest(wait(reads, last), signal)
    if (signal.aborted) return
    try {
      last = await read()
      without = 0
    } catch (error) {
      if (signal.aborted) return
      if (!(error instanceof ApiException) || final.includes(error.kind)) throw error
      without = lacksRecord(error) ? without + 1 : 0
      if (without === mostWithout) throw error
      continue
    }
    if (signal.aborted) return
    yield last
    if (!isActive(last)) return
  }
}

/** Waits, and in the background until the application is back in front; ends at once when `signal` does. */
export function rest(time: number, signal: AbortSignal): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(wake, time)
    const stopListening = appLifecycle.listen((state) => {
      clearTimeout(timer)
      if (state === 'resumed') wake()
    })
    function wake() {
      if (appLifecycle.isPaused && !signal.aborted) return
      clearTimeout(timer)
      stopListening()
      signal.removeEventListener('abort', wake)
      resolve()
    }
    signal.addEventListener('abort', wake)
    if (signal.aborted) wake()
    else if (appLifecycle.isPaused) clearTimeout(timer)
  })
}
