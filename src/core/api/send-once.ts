import type { Container } from '#core/state/container.ts'
import { ApiException } from './api-exception.ts'
import { isRefusal } from './is-refusal.ts'
import { sameSession } from './session/same-session.ts'
import type { SheetCall } from './sheet-call.ts'
import { unlessDone } from './unless-done.ts'

interface Once<Try, Outcome> {
  /** The try before, where no answer came: it may have arrived all the same. */
  readonly last: Try | null
  /** What goes out now, with whatever tells it from what is there already. */
  readonly next: () => Try | Promise<Try>
  /** Keeps with the draft what may have arrived: the page may be left, and opened again, before it is known. */
  readonly keep: (tried: Try | null) => void
  /** Looks for what has come of a try. Gives nothing where it hasn't arrived. */
  readonly find: (tried: Try) => Promise<Outcome | undefined>
  readonly send: () => Promise<Outcome>
}

/** Sends what must not arrive twice, however often the user has to press, by a call without an idempotency key. */
export async function sendOnce<Try, Outcome>(
  page: { readonly container: Container; readonly isOpen: boolean; readonly sheetCall?: SheetCall | undefined },
  { last: lastInDraft, next, keep: keepInDraft, find, send }: Once<Try, Outcome>,
): Promise<Outcome> {
  const isSameUser = sameSession(page.container)
  const { sheetCall } = page
  const last = (sheetCall?.tried as Try | null | undefined) ?? lastInDraft
  const keep = (tried: Try | null) => {
    if (sheetCall) sheetCall.tried = tried
    keepInDraft(tried)
  }
  // Where looking for it fails, the sheet's next press has only the draft to know it from.
  if (last !== lastInDraft) keepInDraft(last)
  let arrived = last ? await find(last) : undefined
  if (arrived) return arrived
  const tried = await next()
  // Whoever has signed in meanwhile would send it in their own name.
  if (!isSameUser()) throw new ApiException('CANCELLED', '')
  keep(tried)
  const hasArrived = async () => {
    arrived = await find(tried)
    return arrived !== undefined
  }
  try {
    return (await unlessDone(send(), hasArrived)) ?? arrived!
  } catch (failure) {
    if (!isRefusal(failure)) throw failure
    // What comes once only is refused when the try before has arrived meanwhile.
    const late = last ? await find(last).catch(() => undefined) : undefined
    if (late) return late
    // Where the page was left it may be open anew, and more have been typed there.
    if (page.isOpen) keep(last)
    throw failure
  }
}
