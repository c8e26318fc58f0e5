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
