import { isJsonMap, isNumber, type JsonMap } from './json.ts'

/** A record can't be read: a member is missing or of another kind. */
export class JsonShapeError extends Error {
  override readonly name = 'JsonShapeError'

  constructor(key: string, wanted: string) {
    super(`"${key}" is not ${wanted}`)
  }
}

// The readers below fail on a member of another kind, for records that are worthless without it.

export function requireString(map: JsonMap, key: string): string {
  const value = map[key]
  if (typeof value !== 'string') throw new JsonShapeError(key, 'a text')
  return value
}

/** A text that says something. */
export function requireText(map: JsonMap, key: string): string {
  const text = requireString(map, key)
  if (text === '') throw new JsonShapeError(key, 'a text with letters')
  return text
}

export function requireStringOrNull(map: JsonMap, key: string): string | null {
  return isAbsent(map, key) ? null : requireString(map, key)
}

export function requireBool(map: JsonMap, key: string): boolean {
  const value = map[key]
  if (typeof value !== 'boolean') throw new JsonShapeError(key, 'true or false')
  return value
}

/** The whole part of a number. */
export function requireInt(map: JsonMap, key: string): number {
  const value = map[key]
  if (!isNumber(value)) throw new JsonShapeError(key, 'a number')
  return Math.trunc(value)
}

/** A number with its decimals, or null when there is none. */
export function requireNumberOrNull(map: JsonMap, key: string): number | null {
  if (isAbsent(map, key)) return null
  const value = map[key]
  if (!isNumber(value)) throw new JsonShapeError(key, 'a number')
  return value
}

/** The whole part of a number, or null when there is none; fails on anything else. */
export function readIntOrNull(map: JsonMap, key: string): number | null {
  return isAbsent(map, key) ? null : requireInt(map, key)
}

export function requireMap(map: JsonMap, key: string): JsonMap {
  const value = map[key]
  if (!isJsonMap(value)) throw new JsonShapeError(key, 'an object')
  return value
}

/** An answer's data where that is the record itself: an empty one is none. */
export function requireData(data: JsonMap): JsonMap {
  if (Object.keys(data).length === 0) throw new JsonShapeError('data', 'a record')
  return data
}

export function requireMapOrNull(map: JsonMap, key: string): JsonMap | null {
  return isAbsent(map, key) ? null : requireMap(map, key)
}

/** A list of objects, empty when there is none. */
export function requireMapList(map: JsonMap, key: string): readonly JsonMap[] {
  if (isAbsent(map, key)) return []
  const value = map[key]
  if (!Array.isArray(value) || !value.every(isJsonMap)) throw new JsonShapeError(key, 'a list of objects')
  return value
}

function isAbsent(map: JsonMap, key: string): boolean {
  return !Object.hasOwn(map, key) || map[key] === null
}
