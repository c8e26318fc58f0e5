import { type ApiErrorCode, ApiException, errorCodeFromWire } from './api-exception.ts'
import type { TransportFailure } from './http/http-transport.ts'
import { decodeJsonMap, isJsonMap, type JsonMap, readLtrStringOrNull, readStringList } from './json.ts'

export function defaultErrorMessage(kind: ApiErrorCode): string {
  switch (kind) {
    case 'NETWORK':
      return 'اتصال اینترنت برقرار نیست. اتصال را بررسی کنید و دوباره تلاش کنید.'
    case 'TIMEOUT':
      return 'پاسخ سرور طول کشید. دوباره تلاش کنید.'
    case 'CANCELLED':
      return 'درخواست لغو شد.'
    case 'MAINTENANCE':
      return 'در حال به‌روزرسانی هستیم. کمی بعد برگردید.'
    case 'RATE_LIMITED':
      return 'درخواست‌ها زیاد بود. کمی صبر کنید.'
    default:
      return 'خطایی پیش آمد. دوباره تلاش کنید.'
  }
}

/** What an error answer says, or else what its status means. */
export function apiErrorFromEnvelope(answer: JsonMap, status: number, requestId: string): ApiException {
  const isNamed = typeof answer.code === 'string'
  const kind = isNamed ? errorCodeFromWire(answer.code as string) : kindOfStatus(status)
  return new ApiException(kind, textOf(answer.message) ?? defaultErrorMessage(kind), {
    isNamed,
    status,
    fieldErrors: readFieldErrors(answer.errors),
    meta: decodeJsonMap(answer.meta),
    requestId: textOf(answer.request_id) ?? requestId,
  })
}

/** An answer that says "success" and can't be read, with what reading it failed at. */
export function apiErrorFromReading(cause: unknown, status: number | null = null, requestId?: string): ApiException {
  if (cause instanceof ApiException) return cause
  const error = new ApiException('UNKNOWN', defaultErrorMessage('UNKNOWN'), { status, requestId })
  error.cause = cause
  return error
}

/** A call that brought no answer. */
export function apiErrorFromTransport(failure: TransportFailure, requestId: string): ApiException {
  return new ApiException(failure.kind, defaultErrorMessage(failure.kind), { requestId })
}

/** A file that was answered with anything but the file. */
export async function apiErrorFromDownload(content: Blob, status: number): Promise<ApiException> {
  const answer = await readUtf8Json(content)
  const kind = typeof answer.code === 'string' ? errorCodeFromWire(answer.code) : kindOfDownloadStatus(status)
  const message = readLtrStringOrNull(answer, 'message') ?? 'دریافت فایل انجام نشد. دوباره تلاش کنید.'
  return new ApiException(kind, message, { status })
}

/** A stream that was answered with anything but the stream. */
export function apiErrorFromStream(answer: JsonMap, status: number, requestId: string): ApiException {
  const message = textOf(answer.message) ?? 'پاسخ دریافت نشد. دوباره تلاش کنید.'
  const code = textOf(answer.code)
  return new ApiException(errorCodeFromWire(code), message, {
    isNamed: code !== null,
    status,
    meta: decodeJsonMap(answer.meta),
    requestId: textOf(answer.request_id) ?? requestId,
  })
}

function kindOfStatus(status: number): ApiErrorCode {
  switch (status) {
    case 401:
      return 'AUTH_REQUIRED'
    case 403:
      return 'FORBIDDEN'
    case 404:
      return 'NOT_FOUND'
    case 422:
      return 'VALIDATION_FAILED'
    case 426:
      return 'UPGRADE_REQUIRED'
    case 429:
      return 'RATE_LIMITED'
    case 503:
      return 'MAINTENANCE'
    default:
      return status < 500 ? 'UNKNOWN' : 'SERVER_ERROR'
  }
}

function kindOfDownloadStatus(status: number): ApiErrorCode {
  return [401, 403, 404, 503].includes(status) ? kindOfStatus(status) : 'SERVER_ERROR'
}

function readFieldErrors(errors: unknown): Map<string, string[]> {
  const lists = isJsonMap(errors) ? Object.entries(errors) : []
  return new Map(lists.map(([field]) => [field, readStringList(errors as JsonMap, field)]))
}

function textOf(value: unknown): string | null {
  return typeof value === 'string' ? value : null
}

async function readUtf8Json(content: Blob): Promise<JsonMap> {
  try {
    return decodeJsonMap(new TextDecoder('utf-8', { fatal: true }).decode(await content.arrayBuffer()))
  } catch {
    return {}
  }
}
