import type { ApiClient } from '#core/api/client.ts'
import type { JsonMap } from '#core/api/json.ts'
import { requireData } from '#core/api/json-strict.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { provider } from '#core/state/providers.ts'
import type { TranscriptEntry } from './call-transcript.ts'
import { LiveVoiceAvailability, LiveVoiceSession, LiveVoiceStatus, RealtimeTicket } from './live-voice-records.ts'

/** The server's side of live calls: it grants them, counts their time and keeps what was said. */
class LiveVoiceRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchLiveVoiceState(): Promise<LiveVoiceAvailability> {
    const read = (data: JsonMap) => LiveVoiceAvailability.fromJson(requireData(data))
    return (await this.api.get('/ai/live-voice/state', read)).data
  }

  async createLiveVoiceSession(conversationId: string | null, voice: string) {
    const read = (data: JsonMap) => ({
      session: LiveVoiceSession.fromJson(readMadeRecord(data, 'session')),
      ticket: RealtimeTicket.fromJson(readMadeRecord(data, 'ticket', 'secret')),
    })
    const body = { voice, ...(conversationId !== null && { conversation: conversationId }) }
    return (await this.api.post('/ai/live-voice/sessions', read, { body })).data
  }

  sendLiveVoiceHeartbeat(sessionId: string): Promise<LiveVoiceStatus> {
    return this.#report(apiPath`/ai/live-voice/sessions/${sessionId}/heartbeat`, {})
  }

  /** `usage` is the provider's own account of one answer, passed on as it is. May be told again with the same key. */
  reportLiveVoiceUsage(sessionId: string, transcript: readonly TranscriptEntry[], usage: JsonMap, key: string) {
    return this.#report(apiPath`/ai/live-voice/sessions/${sessionId}/usage`, { usage, transcript }, key)
  }

  /** May be told again with the same key. */
  endLiveVoiceSession(sessionId: string, reason: string, transcript: readonly TranscriptEntry[], key: string) {
    return this.#report(apiPath`/ai/live-voice/sessions/${sessionId}/end`, { reason, transcript }, key)
  }

  async #report(path: string, body: JsonMap, idempotencyKey?: string): Promise<LiveVoiceStatus> {
    return (await this.api.post(path, LiveVoiceStatus.fromJson, { body, idempotencyKey })).data
  }
}

export const liveVoiceRepositoryProvider = provider(
  'liveVoiceRepository',
  (ref) => new LiveVoiceRepository(ref.watch(apiClientProvider)),
)

/** Asked for anew whenever the page offers a call: every call changes it. */
export const liveVoiceAvailabilityProvider = userDataProvider('liveVoiceAvailability', (ref) =>
  ref.read(liveVoiceRepositoryProvider).fetchLiveVoiceState(),
)
