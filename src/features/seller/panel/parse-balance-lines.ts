import { isJsonMap, type JsonMap, readStringField } from '#core/api/json.ts'
import { moneyFromTomanJson } from '#ui/format/money.ts'

/** What lies in each of a seller's accounts, in the server's order; one without a label shows its key. */
export function parseBalanceLines(balance: unknown, labels: unknown) {
  const names: JsonMap = isJsonMap(labels) ? labels : {}
  return Object.entries(isJsonMap(balance) ? balance : {}).map(([key, amount]) => ({
    key,
    label: readStringField(names, key, key),
    amount: moneyFromTomanJson(amount),
  }))
}
