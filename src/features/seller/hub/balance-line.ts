import { isJsonMap, type JsonMap, readStringField } from '#core/api/json.ts'
import { moneyFromTomanJson } from '#ui/format/money.ts'

/** What lies in one of a seller's accounts. */
export type BalanceLine = ReturnType<typeof parseBalanceLines>[number]

/** In the server's order; an account without a label shows its key. */
export function parseBalanceLines(balance: unknown, labels: unknown) {
  const names: JsonMap = isJsonMap(labels) ? labels : {}
  return Object.entries(isJsonMap(balance) ? balance : {}).map(([key, amount]) => ({
    key,
    label: readStringField(names, key, key),
    amount: moneyFromTomanJson(amount),
  }))
}
