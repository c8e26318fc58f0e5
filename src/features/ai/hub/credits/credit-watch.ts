import { readDouble } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { aiAccountSummaryProvider } from '../account/providers.ts'

/** A run was refused for want of credits. */
export const isShortOfCredits = (code: string | null | undefined): boolean =>
  code === 'insufficient_credits' || code === 'INSUFFICIENT_BALANCE'

/** Tells once there are more credits than when it began to watch. */
export class CreditWatch {
  #stopListening: (() => void) | undefined

  constructor(
    private readonly container: Container,
    private readonly onMore: () => void,
  ) {}

  start() {
    let known: number | undefined
    this.stop()
    this.#stopListening = this.container.listen(aiAccountSummaryProvider, ({ loading, error, value }) => {
      if (loading || error !== undefined || !value) return
      const total = readDouble(value.credits.total) ?? 0
      const isMore = known !== undefined && total > known
      known = total
      if (isMore) this.onMore()
    })
  }

  stop() {
    this.#stopListening?.()
    this.#stopListening = undefined
  }
}
