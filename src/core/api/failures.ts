import { ApiException } from './api-exception.ts'

// What a caught failure says to the user and to the code, whatever was thrown.
// The texts are shown through `copyText`.

export function failureMessage(failure: unknown): string {
  const message = failure instanceof ApiException ? failure.firstMessage.trim() : ''
  return message || 'انجام نشد؛ دوباره تلاش کنید.'
}

export function failureMessageOrOffline(failure: unknown): string {
  if (failure instanceof ApiException) return failure.message
  return 'کار انجام نشد. اتصال اینترنت را بررسی کنید و دوباره تلاش کنید.'
}

/** Each field's first message. */
export function fieldErrorMap(failure: unknown): ReadonlyMap<string, string> {
  const fields = failure instanceof ApiException ? [...failure.fieldErrors] : []
  return new Map(fields.flatMap(([field, [first]]) => (first === undefined ? [] : [[field, first]])))
}
