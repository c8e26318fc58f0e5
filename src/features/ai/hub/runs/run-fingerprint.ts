import { isJsonMap, type JsonMap } from '#core/api/json.ts'

/** The same text for the same request, whatever the order of its members. */
export const aiRunFingerprint = (tool: string, input: JsonMap): string =>
  `${tool} ${JSON.stringify(canonicalRunInput(input))}`

function canonicalRunInput(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(canonicalRunInput)
  if (!isJsonMap(value)) return value
  const names = Object.keys(value).filter((name) => name !== 'idempotency_key')
  // Pairs, since an object would put number-like names first.
  return names.sort().map((name) => [name, canonicalRunInput(value[name])])
}
