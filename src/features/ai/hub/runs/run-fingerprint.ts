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

/** Tells two texts apart without keeping them. */
export function hashOf(text: string): string {
  let [first, second] = [text.length, 0x9e3779b9]
  for (let index = 0; index < text.length; index += 1) {
    const letter = text.charCodeAt(index)
    first = Math.imul(first ^ letter, 0x01000193)
    second = Math.imul(second ^ letter ^ (second >>> 15), 0x5bd1e995)
  }
  return [first, second].map((half) => (half >>> 0).toString(36)).join('-')
}
