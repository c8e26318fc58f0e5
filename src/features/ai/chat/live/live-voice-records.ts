import {
  isNumber,
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { JsonShapeError } from '#core/api/json-strict.ts'

/** One call, as the server counts its time. */
export type LiveVoiceSession = ReturnType<typeof LiveVoiceSession.fromJson>

export const LiveVoiceSession = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    remainingSeconds: readIntField(json, 'session_remaining_seconds'),
    /** How many seconds are left when the user is to be warned. */
    warningThresholds: readThresholds(json, 'warning_thresholds_seconds'),
    heartbeatSeconds: readIntField(json, 'heartbeat_seconds', 15),
  }),
}

function readThresholds(json: JsonMap, key: string): number[] {
  const value = json[key] ?? []
  if (!Array.isArray(value) || !value.every(isNumber)) {
    throw new JsonShapeError(key, 'a list of numbers')
  }
  return value.map(Math.trunc)
}

/** Opens one call at the speech provider. Its secret is for nobody else, and never written down. */
export type RealtimeTicket = ReturnType<typeof RealtimeTicket.fromJson>

export const RealtimeTicket = {
  fromJson: (json: JsonMap) => ({
    secret: readStringField(json, 'secret'),
    model: readStringField(json, 'model'),
    connectUrl: readStringField(json, 'connect_url'),
    eventsChannel: readStringField(readMapField(json, 'transport'), 'events_channel', 'oai-events'),
  }),
}

export type LiveVoiceStatus = ReturnType<typeof LiveVoiceStatus.fromJson>

export const LiveVoiceStatus = {
  fromJson: (json: JsonMap) => ({
    session: LiveVoiceSession.fromJson(readMapField(json, 'session')),
    remainingSeconds: readIntField(json, 'remaining_seconds'),
    /** Why the server wants the call to end now. */
    terminate: readStringOrNull(json, 'terminate'),
    message: readLtrStringOrNull(json, 'message'),
    /** The chat that holds what was said. */
    conversationId: readStringOrNull(json, 'conversation_id'),
  }),
}

export type LiveVoiceAvailability = ReturnType<typeof LiveVoiceAvailability.fromJson>

export const LiveVoiceAvailability = {
  fromJson: (json: JsonMap) => ({
    /** For this account at all. */
    available: readBoolField(json, 'available'),
    canStart: readBoolField(json, 'can_start'),
    /** Why no call can start. */
    message: readLtrStringOrNull(json, 'message'),
    rollingRemainingSeconds: readIntField(json, 'rolling_remaining_seconds'),
    voice: readStringField(json, 'voice', 'female'),
    voices: readMapList(json, 'voices').map(LiveVoiceOption.fromJson),
  }),
}

const LiveVoiceOption = {
  fromJson: (json: JsonMap) => ({ value: readStringField(json, 'value'), label: readLtrStringField(json, 'label') }),
}
