import { expect, test } from 'vitest'
import { apiErrorFromDownload, apiErrorFromEnvelope, apiErrorFromTransport } from './api-errors.ts'
import { ApiException } from './api-exception.ts'
import { fieldErrorMap } from './failures.ts'
import { TransportFailure } from './http/http-transport.ts'

test.each([
  [401, {}, 'AUTH_REQUIRED', 'auth'],
  [409, {}, 'UNKNOWN', 'unknown'],
  [409, { code: 'CONFLICT' }, 'CONFLICT', 'business'],
  [422, {}, 'VALIDATION_FAILED', 'validation'],
  [500, { code: 'PAYMENT_FAILED' }, 'PAYMENT_FAILED', 'payment'],
  [500, { code: 'payment_failed' }, 'UNKNOWN', 'unknown'],
  [500, { code: 'constructor' }, 'UNKNOWN', 'unknown'],
  [502, {}, 'SERVER_ERROR', 'server'],
  [503, {}, 'MAINTENANCE', 'maintenance'],
])('status %i with %j is %s', (status, answer, kind, category) => {
  const error = apiErrorFromEnvelope(answer, status, 'own-id')
  expect([error.kind, error.category, error.status, error.requestId]).toEqual([kind, category, status, 'own-id'])
})

test('field errors are found by their field, and the first one speaks for the call', () => {
  const errors = { mobile: ['شماره درست نیست.', 'دیگر'], note: 'no list', code: [] }
  const error = apiErrorFromEnvelope({ message: 'نشد', errors, request_id: 'theirs' }, 422, 'own')
  expect([error.firstMessage, error.fieldMessage('mobile'), error.fieldMessage('code')]).toEqual([
    'شماره درست نیست.',
    'شماره درست نیست.',
    null,
  ])
  expect(fieldErrorMap(error)).toEqual(new Map([['mobile', 'شماره درست نیست.']]))
  expect(error.requestId).toBe('theirs')
  expect(apiErrorFromEnvelope({ message: 'نشد', errors: { code: [] } }, 422, '').firstMessage).toBe('نشد')
})

test('the text for logs names kind, status and request, not the message', () => {
  expect(String(apiErrorFromTransport(new TransportFailure('NETWORK'), 'id-1'))).toBe(
    'ApiException(NETWORK, null, id-1)',
  )
})

test('outcome codes are found where the features look for them', () => {
  const nested = new ApiException('UNKNOWN', '', { meta: { details: { tool_code: 'no_face', error_code: 'E1' } } })
  expect([nested.toolCode, nested.outcomeCode, nested.errorCode]).toEqual(['no_face', null, 'E1'])
  const signIn = new ApiException('AUTH_REQUIRED', '')
  expect([signIn.toolCode, signIn.outcomeCode]).toEqual(['sign_in', 'sign_in'])
  const conflict = new ApiException('CONFLICT', '')
  expect([conflict.toolCode, conflict.outcomeCode]).toEqual([null, 'conflict'])
})

test('a refused download is read from its bytes, whatever they are', async () => {
  const refusal = await apiErrorFromDownload(new Blob(['{"code":"RESTRICTED","message":"فایل PDF"}']), 403)
  expect([refusal.kind, refusal.message]).toEqual(['RESTRICTED', 'فایل \u2066PDF\u2069'])
  const broken = await apiErrorFromDownload(new Blob([new Uint8Array([0xff, 0xfe])]), 418)
  expect([broken.kind, broken.message]).toEqual(['SERVER_ERROR', 'دریافت فایل انجام نشد. دوباره تلاش کنید.'])
})
