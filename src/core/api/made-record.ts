import { defaultErrorMessage } from './api-errors.ts'
import { ApiException } from './api-exception.ts'
import { type JsonMap, readMapField, readStringField } from './json.ts'

/** The record that a call has made or changed. An answer without it is no success: another try with the same key brings it. */
export function readMadeRecord(data: JsonMap, key: string, idKey = 'id'): JsonMap {
  const record = readMapField(data, key)
  if (readStringField(record, idKey) === '') throw new ApiException('UNKNOWN', defaultErrorMessage('UNKNOWN'))
  return record
}
