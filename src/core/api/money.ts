import { defaultErrorMessage } from './api-errors.ts'
import { ApiException } from './api-exception.ts'
import { isJsonMap, type JsonMap, readMapField, readStringField } from './json.ts'

/** An amount as the server sends it. */
export interface Money {
  readonly amount: string
  readonly formatted: string
  readonly unit: string
}

export function parseMoneyOrNull(value: unknown): Money | null {
  if (!isJsonMap(value)) return null
  return {
    amount: readStringField(value, 'amount', '0'),
    formatted: readStringField(value, 'formatted'),
    unit: readStringField(value, 'unit'),
  }
}

/** The amount under a key; an absent one counts as zero. */
export function readMoneyField(map: JsonMap, key: string): Money {
  return parseMoneyOrNull(readMapField(map, key))!
}

/** An amount that the user agrees to: an answer that doesn't say it is a failure. */
export function requireMoney(map: JsonMap, key: string): Money {
  const money = readMoneyField(map, key)
  if (money.formatted === '') throw new ApiException('UNKNOWN', defaultErrorMessage('UNKNOWN'))
  return money
}
