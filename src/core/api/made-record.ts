import { defaultErrorMessage } from './api-errors.ts'
import { ApiException } from './api-exception.ts'
import { type JsonMap, readMapField, readStringField } from './json.ts'

/** The record that a call has made. An answer without it is no success: another try with the same key brings it. */
export function readMadeRecord(data: JsonMap, key: string): JsonMap {
  const record = readMapField(data, key)
  if (readStringField(record, 'id') === '') throw new ApiException('UNKNOWN', defaultErrorMessage('UNKNOWN'))
  return record
}
