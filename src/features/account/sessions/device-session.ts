import { type JsonMap, readBoolField, readLtrStringOrNull, readStringField, readStringOrNull } from '#core/api/json.ts'

/** A device that is signed in to the account. */
export type DeviceSession = ReturnType<typeof DeviceSession.fromJson>

export const DeviceSession = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** Such as "android" or "ios". */
    platform: readStringField(json, 'platform'),
    deviceName: readLtrStringOrNull(json, 'device_name'),
    appVersion: readStringOrNull(json, 'app_version'),
    lastSeenAt: readStringOrNull(json, 'last_seen_at'),
    /** The device in the user's hand. */
    isCurrent: readBoolField(json, 'is_current'),
  }),
}

/** What the loading skeleton draws. */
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
