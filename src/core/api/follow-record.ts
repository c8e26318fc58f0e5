import { rest } from '#core/rest.ts'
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
