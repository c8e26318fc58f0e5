import { ApiException } from '#core/api/api-exception.ts'

/** Fails in words that fit a file: it isn't there, or the connection is at fault. */
export function explainFailedDownload(failure: unknown): never {
  if (!(failure instanceof ApiException) || failure.status === null || failure.category === 'auth') throw failure
  throw failure.status < 500
    ? new ApiException('NOT_FOUND', 'این فایل در دسترس نیست.')
    : new ApiException('NETWORK', 'دریافت فایل انجام نشد. اتصال اینترنت را بررسی کنید.')
}
