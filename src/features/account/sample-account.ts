/*
 * Makes the accounts and devices that are drawn while real data loads. The made-up name and number
 * are spread after the remembered customer fields, so they replace any real ones.
 */
import { type JsonMap, readMapField } from '#core/api/json.ts'
import { AccountSummary } from './account-summary.ts'
import { DeviceSession } from './sessions/device-session.ts'

// What the loading skeletons draw.

/** `shape` is what is known of the account already. */
export const accountSkeleton = (shape: JsonMap = {}) =>
  AccountSummary.fromJson({
    ...shape,
    customer: { ...readMapField(shape, 'customer'), name: 'کاربر وارنلو', mobile_masked: '0912***4567' },
  })

export const skeletonAccountSummary = accountSkeleton()

/**
 * The index keeps the ids distinct although one device name occurs twice, and marks only the first
 * device as the current one.
 */
export const skeletonDeviceSessions = ['Samsung Galaxy S24', 'iPhone 17 Pro Max', 'Samsung Galaxy S24'].map(
  (name, index) =>
    DeviceSession.fromJson({
      id: `ses_placeholder_${index}`,
      platform: name.startsWith('iPhone') ? 'ios' : 'android',
      device_name: name,
      app_version: '1.0.16',
      last_seen_at: '2026-09-30T10:00:00Z',
      is_current: index === 0,
    }),
)
