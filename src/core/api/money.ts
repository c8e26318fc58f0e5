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
