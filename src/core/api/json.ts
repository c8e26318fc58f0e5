import { wrapLtrRuns } from '#core/ltr-runs.ts'

/** A JSON object as the server sends it. */
export type JsonMap = Readonly<Record<string, unknown>>

/** For calls whose answer is wanted as it comes. */
export const asIs = (data: JsonMap): JsonMap => data

/** JSON can hold numbers such as 1e999, which become infinite when they are read. */
export const isNumber = (value: unknown): value is number => Number.isFinite(value)

export function isJsonMap(value: unknown): value is JsonMap {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}

/** An answer's body as an object, parsed first where it is text; anything else gives an empty one. */
export function decodeJsonMap(body: unknown): JsonMap {
  if (isJsonMap(body)) return body
  if (typeof body !== 'string') return {}
  try {
    const parsed: unknown = JSON.parse(body)
    return isJsonMap(parsed) ? parsed : {}
  } catch {
    return {}
  }
}

// The readers below never fail: a missing member or one of another kind gives the default.
// `json-strict.ts` has those that do, `readIntOrNull` among them.

export function readStringField(map: JsonMap, key: string, fallback = ''): string {
  return readStringOrNull(map, key) ?? fallback
}

export function readStringOrNull(map: JsonMap, key: string): string | null {
  return textForm(member(map, key))
}

/** For names, titles and labels, which may mix Persian and Latin. */
export function readLtrStringField(map: JsonMap, key: string, fallback = ''): string {
  return wrapLtrRuns(readStringField(map, key, fallback))
}

export function readLtrStringOrNull(map: JsonMap, key: string): string | null {
  const text = readStringOrNull(map, key)
  return text === null ? null : wrapLtrRuns(text)
}

export function readIntField(map: JsonMap, key: string, fallback = 0): number {
  return looseIntOrNull(member(map, key)) ?? fallback
}

/** The whole part of a number, null for anything else; `readIntOrNull` fails on that instead. */
export function tryReadInt(map: JsonMap, key: string): number | null {
  const value = member(map, key)
  return isNumber(value) ? Math.trunc(value) : null
}

export function readBoolField(map: JsonMap, key: string): boolean {
  return member(map, key) === true
}

export function readMapField(map: JsonMap, key: string): JsonMap {
  return readMapOrNull(map, key) ?? {}
}

export function readMapOrNull(map: JsonMap, key: string): JsonMap | null {
  const value = member(map, key)
  return isJsonMap(value) ? value : null
}

export function readMapList(map: JsonMap, key: string): JsonMap[] {
  const value = member(map, key)
  return Array.isArray(value) ? value.filter(isJsonMap) : []
}

/** For buttons and choices: one that says nothing can't be drawn, nor chosen by whoever can't guess it. */
export const hasLabel = ({ label }: { readonly label: string }) => label.trim() !== ''

export const hasName = ({ name }: { readonly name: string }) => name.trim() !== ''

export function readStringList(map: JsonMap, key: string): string[] {
  const value = member(map, key)
  return Array.isArray(value) ? value.map(textForm).filter((text) => text !== null) : []
}

export function readDouble(value: unknown): number | null {
  if (isNumber(value)) return value
  const text = textForm(value)?.trim() ?? ''
  if (!/^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i.test(text)) return null
  return Number.isFinite(Number(text)) ? Number(text) : null
}

/** The whole part of a number, or a text that is a whole number. */
export function looseIntOrNull(value: unknown): number | null {
  if (isNumber(value)) return Math.trunc(value)
  const text = textForm(value)?.trim() ?? ''
  return /^[+-]?\d+$/.test(text) && isNumber(Number(text)) ? Number(text) : null
}

export function toIntOrZero(value: unknown): number {
  return looseIntOrNull(value) ?? 0
}

const isoDate = /^(\d{4})-(\d\d)-(\d\d)(?:[T ](\d\d:\d\d(?::\d\d(?:\.\d+)?)?) ?(Z|[+-]\d\d(?::?\d\d)?)?)?$/i

/** Strict ISO 8601; without a zone, a date or time is the phone's own. */
export function tryParseDateTime(text: string): Date | null {
  const [, year, month, day, time = '00:00', zone = ''] = isoDate.exec(text.trim()) ?? []
  if (!year || new Date(Date.UTC(+year, +month! - 1, +day!)).getUTCDate() !== +day!) return null
  const offset = zone.replace(/^([+-]\d\d):?(\d\d)?$/, (_, hours, minutes = '00') => `${hours}:${minutes}`)
  const date = new Date(`${year}-${month}-${day}T${time}${offset.toUpperCase()}`)
  return Number.isNaN(date.getTime()) ? null : date
}

function member(map: JsonMap, key: string): unknown {
  return Object.hasOwn(map, key) ? map[key] : undefined
}

/** Objects, lists and endless numbers are no texts: nobody could read them. */
function textForm(value: unknown): string | null {
  const isReadable = typeof value === 'string' || typeof value === 'boolean' || isNumber(value)
  return isReadable ? String(value) : null
}
