import { isJsonMap, readStringOrNull } from '#core/api/json.ts'

/** The bank account that the user was last paid to: at least one of the two. */
export interface PayoutDestination {
  readonly iban: string | null
  readonly card: string | null
}

export function parsePayoutDestination(account: unknown): PayoutDestination | null {
  if (!isJsonMap(account)) return null
  const iban = readStringOrNull(account, 'iban') || null
  const card = readStringOrNull(account, 'card') || null
  return iban === null && card === null ? null : { iban, card }
}
