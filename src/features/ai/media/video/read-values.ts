import { defaultErrorMessage } from '#core/api/api-errors.ts'
import { ApiException } from '#core/api/api-exception.ts'
import { type JsonMap, readDouble, readLtrStringOrNull, readMapField, readMapOrNull } from '#core/api/json.ts'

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

/** What an answer is about. Without it there is nothing to show, or to agree to. */
export function readGivenRecord(json: JsonMap, key: string): JsonMap {
  const record = readMapField(json, key)
  if (Object.keys(record).length === 0) throw new ApiException('UNKNOWN', defaultErrorMessage('UNKNOWN'))
  return record
}
