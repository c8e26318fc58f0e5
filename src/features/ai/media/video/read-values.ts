import { type JsonMap, readDouble, readLtrStringOrNull, readMapOrNull } from '#core/api/json.ts'

// How this studio's records read what the shared readers don't.

/** A remark to show; nothing when it is blank. */
export const readNoticeText = (json: JsonMap, key: string): string | null =>
  readLtrStringOrNull(json, key)?.trim() || null

/** A number with its decimals, as such or as text. */
export const readNumberField = (json: JsonMap, key: string, fallback = 0): number => readDouble(json[key]) ?? fallback

export const readNumberOrNull = (json: JsonMap, key: string): number | null => readDouble(json[key])

/** For what holds unless the server says no. */
export const isNotFalse = (json: JsonMap, key: string): boolean => json[key] !== false

export function readRecordOrNull<Item>(json: JsonMap, key: string, read: (record: JsonMap) => Item): Item | null {
  const record = readMapOrNull(json, key)
  return record && read(record)
}
