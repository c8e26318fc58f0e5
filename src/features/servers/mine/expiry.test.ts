import { expect, test } from 'vitest'
import { VpsService } from '../vps-service.ts'
import { expiryColor, expiryText } from './expiry.ts'

test.each([
  [{ status: 'grace' }, 'مهلت تمدید · انقضا 28 مهر 1405', 'danger'],
  [{ status: 'suspended' }, 'منقضی 28 مهر 1405', 'danger'],
  [{ status: 'active', is_usable: true, days_remaining: 30 }, '30 روز مانده · تا 28 مهر 1405', 'text-secondary'],
  [{ status: 'active', is_usable: true, days_remaining: 3 }, '3 روز مانده · تا 28 مهر 1405', 'warning'],
  [{ status: 'active', is_usable: true }, 'تا 28 مهر 1405', 'warning'],
  [{ status: 'pending' }, 'تا 28 مهر 1405', 'text-secondary'],
  [{ status: 'failed' }, null, 'text-secondary'],
])('%j is paid for "%s", in %s', (json, text, color) => {
  const service = VpsService.fromJson({ ...json, expires_at: '2026-10-20T10:00:00Z' })
  expect([expiryText(service), expiryColor(service)]).toEqual([text, color])
})
