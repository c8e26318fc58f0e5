import { expect, test } from 'vitest'
import { VpsService } from '../vps-service.ts'
import { vpsServiceNotice } from './server-notice.ts'

const active = { status: 'active', renewable: true, expires_at: '2026-10-20T10:00:00Z' }

test.each([
  [{ ...active, days_remaining: 8 }, undefined],
  [{ ...active, days_remaining: 7 }, '7 روز تا پایان این سرویس مانده است.'],
  [{ ...active, days_remaining: 0 }, 'کمتر از یک روز تا پایان این سرویس مانده است.'],
  [{ ...active, days_remaining: 0, renewable: false }, undefined],
  [{ ...active, days_remaining: 0, suspended_by_support: true }, 'برای اطلاع از دلیل و وصل دوباره'],
  [{ status: 'suspended', withheld: true }, undefined],
  [{ status: 'grace' }, 'سرور هنوز در اختیار شماست'],
  [{ status: 'grace', grace_ends_at: '2026-10-20T10:00:00Z' }, 'تا 28 مهر 1405 برای تمدید فرصت دارید.'],
  [{ status: 'archived' }, undefined],
])('%j is explained by "%s"', (json, expected) => {
  const message = vpsServiceNotice(VpsService.fromJson(json))?.message
  if (expected) expect(message).toContain(expected)
  else expect(message).toBeUndefined()
})
