/*
 * Checks that a withheld server loses its machine even when the answer contains one.
 */
import { expect, test } from 'vitest'
import { VpsService } from './vps-service.ts'

test('a withheld server shows no machine, and actions need a key', () => {
  // 5.7 days become 5; the action without a key disappears, and the other takes its key as label.
  const service = VpsService.fromJson({
    withheld: true,
    machine: { ipv4: '192.0.2.1' },
    days_remaining: 5.7,
    actions: [{ label: 'بی‌نام' }, { key: 'start' }],
  })
  expect(service).toMatchObject({ machine: null, daysRemaining: 5, actions: [{ key: 'start', label: 'start' }] })
})
