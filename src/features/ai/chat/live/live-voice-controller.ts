import { ApiException } from '#core/api/api-exception.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { failureMessageOrOffline } from '#core/api/failures.ts'
import { decodeJsonMap, type JsonMap, readMapField, readMapOrNull, readStringField } from '#core/api/json.ts'
import { BackoffPoller } from '#core/api/poller.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import { clamp } from '#core/clamp.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { CallDialogue } from './call-dialogue.ts'
import type { LiveVoiceCallState } from './call-state.ts'
import type { TranscriptEntry, TranscriptItem } from './call-transcript.ts'
import { HandshakeRefused } from './exchange-offer.ts'
import type { LiveVoiceSession, LiveVoiceStatus } from './live-voice-records.ts'
import { liveVoiceRepositoryProvider } from './live-voice-repository.ts'
import { realtimeSessionUpdate } from './realtime-session-update.ts'
import type { RealtimeVoiceConnection } from './realtime-voice-connection.ts'

export interface LiveVoiceValues {
  readonly state: LiveVoiceCallState
  readonly muted: boolean
  /** Since the call was connected. */
  readonly elapsedSeconds: number
  /** The talk time that was left when the user last had to be warned. */
  readonly warnedSeconds: number | null
  readonly items: readonly TranscriptItem[]
  /** Why the call is over, where there is more to say than that it is. */
  readonly endMessage: string | null
  /** The chat that holds what was said, once the server has named it. */
  readonly conversationId: string | null
}

/** How long a report that nobody answers is sent again, in milliseconds. */
const repeating = { initial: 2000, maximum: 30_000, cap: 1_800_000 }

/** What one answer of the assistant has used, with all that was said up to then. */
interface UsageReport {
  readonly usage: JsonMap
  readonly key: string
  /** From its first try on. */
  entries?: readonly TranscriptEntry[]
}

type Connection = Pick<RealtimeVoiceConnection, keyof RealtimeVoiceConnection>

/** One live call, from its start to the report of its end. */
export class LiveVoiceController extends Notifier<LiveVoiceValues> {
  readonly #container: Container
  readonly #connection: Connection
  readonly #dialogue: CallDialogue
  readonly #isSameUser: () => boolean
  readonly #announcedThresholds = new Set<number>()
  #session: LiveVoiceSession | undefined
  #timers: ReturnType<typeof setInterval>[] = []
  /** Those that the server has not answered. */
  readonly #usageReports: UsageReport[] = []
  #delivery: Promise<boolean> | undefined
  #end: Promise<void> | undefined
  #isEndReported = false

  constructor(container: Container, connection: Connection) {
    super({
      state: 'idle',
      muted: false,
      elapsedSeconds: 0,
      warnedSeconds: null,
      items: [],
      endMessage: null,
      conversationId: null,
    })
    this.#container = container
    this.#connection = connection
    this.#dialogue = new CallDialogue((event) => connection.sendRealtimeEvent(event))
    this.#isSameUser = sameSession(container)
  }

  protected override onClose() {
    void this.end()
  }

  /** `conversationId` is the chat that the call goes on with. A failure ends in the state "failed". */
  async start(conversationId: string | null, voice: string) {
    this.update({ state: 'connecting' })
    try {
      const { session, ticket } = await this.#repository.createLiveVoiceSession(conversationId, voice)
      this.#session = session
      // Who ended the call meanwhile could not tell the server yet.
      if (this.#end) return await this.#reportEnd('customer_ended')
      await this.#connection.connectRealtimeVoice(ticket, {
        onOpen: () => this.#connection.sendRealtimeEvent(realtimeSessionUpdate),
        onConnectionState: (state) => this.handleConnectionState(state),
        onMessage: (text) => this.handleProviderEvent(text),
      })
      if (!this.#end) this.#begin(session)
    } catch (failure) {
      if (this.#end) return
      const endMessage = failure instanceof HandshakeRefused ? failure.message : failureMessageOrOffline(failure)
      this.update({ state: 'failed', endMessage })
      await this.end('provider_error')
    }
  }

  /** The first one counts; all others wait for it. */
  end(reason = 'customer_ended', message: string | null = null): Promise<void> {
    return (this.#end ??= this.#finish(reason, message))
  }

  setMuted(muted: boolean) {
    this.#connection.setLocalAudioEnabled(!muted)
    this.update({ muted })
  }

  handleConnectionState(connection: RTCPeerConnectionState) {
    if (this.#end) return
    if (connection === 'disconnected') this.update({ state: 'reconnecting' })
    if (connection === 'connected' && this.state.state === 'reconnecting') this.update({ state: 'listening' })
    if (connection === 'failed') {
      this.update({ state: 'failed' })
      void this.end('provider_error')
    }
  }

  handleProviderEvent(text: string) {
    if (this.#end) return
    const event = decodeJsonMap(text)
    const state = this.#dialogue.follow(event) ?? this.state.state
    this.update({ state, items: this.#dialogue.transcript.items })
    if (event.type === 'response.done') {
      const usage = readMapField(readMapField(event, 'response'), 'usage')
      this.#usageReports.push({ usage, key: newRequestId() })
      void this.#deliverReports()
    }
    if (event.type === 'error') {
      const error = readMapOrNull(event, 'error')
      void this.end('provider_error', error && readStringField(error, 'message'))
    }
  }

  get #repository() {
    return this.#container.read(liveVoiceRepositoryProvider)
  }

  #begin({ id, heartbeatSeconds }: LiveVoiceSession) {
    const startedAt = Date.now()
    const beat = async () => this.#apply(await this.#repository.sendLiveVoiceHeartbeat(id))
    this.#timers = [
      setInterval(() => this.update({ elapsedSeconds: Math.floor((Date.now() - startedAt) / 1000) }), 1000),
      // One that fails is made up for by the next.
      setInterval(() => beat().catch(() => {}), clamp(heartbeatSeconds, 5, 120) * 1000),
    ]
    this.update({ state: 'listening' })
  }

  #apply({ session, remainingSeconds, terminate, message }: LiveVoiceStatus) {
    if (this.#end) return
    const isDue = (threshold: number) => threshold >= remainingSeconds && !this.#announcedThresholds.has(threshold)
    const due = session.warningThresholds.filter(isDue)
    for (const threshold of due) this.#announcedThresholds.add(threshold)
    if (due.length > 0) this.update({ warnedSeconds: remainingSeconds })
    if (terminate !== null) void this.end(terminate, message)
  }

  /** True once the server has answered all. */
  #deliverReports(): Promise<boolean> {
    return (this.#delivery ??= this.#sendReports().finally(() => {
      this.#delivery = undefined
    }))
  }

  /** One after the other: after a lost answer just the same is sent again, or the chat would say it twice. */
  async #sendReports(): Promise<boolean> {
    const { transcript } = this.#dialogue
    while (this.#usageReports[0] && this.#session && this.#isSameUser()) {
      const [report] = this.#usageReports
      const entries = (report.entries ??= transcript.takePending())
      try {
        this.#apply(await this.#repository.reportLiveVoiceUsage(this.#session.id, entries, report.usage, report.key))
      } catch (failure) {
        if (failure instanceof ApiException && failure.category === 'network') return false
        transcript.putBack(entries)
      }
      this.#usageReports.shift()
    }
    return true
  }

  async #finish(reason: string, message: string | null) {
    for (const timer of this.#timers) clearInterval(timer)
    const { transcript } = this.#dialogue
    transcript.finishAnswer()
    const { state, endMessage } = this.state
    const hasFailed = state === 'failed'
    this.update({
      state: hasFailed ? state : 'ending',
      endMessage: endMessage ?? message,
      items: transcript.items,
    })
    this.#connection.closeRealtimeConnection()
    await this.#reportEnd(reason)
    if (!hasFailed) this.update({ state: 'ended' })
  }

  /** Once for each call, never in the name of another user, and again when it is lost: nothing else has the last words. */
  async #reportEnd(reason: string) {
    if (!this.#session || this.#isEndReported || !this.#isSameUser()) return
    this.#isEndReported = true
    const { id } = this.#session
    const key = newRequestId()
    let entries: readonly TranscriptEntry[] | undefined
    const check = async () => {
      if (!this.#isSameUser()) return true
      // The end must not overtake them.
      if (!(await this.#deliverReports())) return false
      entries ??= this.#dialogue.transcript.takePending()
      try {
        const { conversationId } = await this.#repository.endLiveVoiceSession(id, reason, entries, key)
        this.update({ conversationId })
        this.#container.read(appEventBusProvider).emit(new ChangeEvent('ai', conversationId))
        return true
      } catch (failure) {
        return !(failure instanceof ApiException && failure.isUnanswered)
      }
    }
    if (!(await check())) new BackoffPoller({ ...repeating, check }).begin()
  }
}
