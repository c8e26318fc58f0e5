/*
 * Runs one voice call: gets a session and ticket from the server, opens the realtime connection,
 * and folds provider events, connection changes and server statuses into one observable state.
 * Provider text goes through the dialogue, whose transcript is shared with the reports to the
 * server. Statuses from heartbeats and reports meet in one method, which decides on warnings and
 * termination. The promise of the ending is also the mark that the call is over, and is never
 * reset, so each call needs its own instance.
 */
import { failureMessageOrOffline } from '#core/api/failures.ts'
import { decodeJsonMap, readMapField, readMapOrNull, readStringField } from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { CallDialogue } from './call-dialogue.ts'
import { CallReports } from './call-reports.ts'
import type { LiveVoiceCallState } from './call-state.ts'
import type { TranscriptItem } from './call-transcript.ts'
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

/**
 * Leaves out the private fields, so that a plain object with the same methods can be passed in
 * place of the class.
 */
type Connection = Pick<RealtimeVoiceConnection, keyof RealtimeVoiceConnection>

/** One live call, from its start to the report of its end. */
export class LiveVoiceController extends Notifier<LiveVoiceValues> {
  readonly #container: Container
  readonly #connection: Connection
  readonly #dialogue: CallDialogue
  /**
   * Kept for the whole call, because a threshold once passed stays passed in the statuses that
   * follow.
   */
  readonly #announcedThresholds = new Set<number>()
  #timers: ReturnType<typeof setInterval>[] = []
  /**
   * Undefined until the server has granted a session: there is nothing to report on before that.
   */
  #reports: CallReports | undefined
  #end: Promise<void> | undefined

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
  }

  /**
   * Not awaited: #finish runs at once as far as closing the connection, and only the report
   * outlasts this.
   */
  protected override onClose() {
    void this.end()
  }

  /** `conversationId` is the chat that the call goes on with. A failure ends in the state "failed". */
  async start(conversationId: string | null, voice: string) {
    this.update({ state: 'connecting' })
    try {
      await CallReports.endLeft(this.#container)
      const { session, ticket } = await this.#repository.createLiveVoiceSession(conversationId, voice)
      // Made before connecting, so that a connection that fails can still be reported as the end
      // of this session.
      this.#reports = new CallReports(this.#container, session.id, this.#dialogue.transcript, (status) =>
        this.#apply(status),
      )
      // Who ended the call meanwhile could not tell the server yet.
      if (this.#end) return await this.#reports.end('customer_ended')
      await this.#connection.connectRealtimeVoice(ticket, {
        onOpen: () => this.#connection.sendRealtimeEvent(realtimeSessionUpdate),
        onConnectionState: (state) => this.handleConnectionState(state),
        onMessage: (text) => this.handleProviderEvent(text),
      })
      // An end that came during connecting has already cleared the timers; beginning now would
      // start new ones that nobody stops.
      if (!this.#end) this.#begin(session)
    } catch (failure) {
      // Hanging up while connecting aborts the attempt, which lands here as a rejection but is no
      // failure to show.
      if (this.#end) return
      const endMessage = failure instanceof HandshakeRefused ? failure.message : failureMessageOrOffline(failure)
      // Has to come before the end: #finish reads this state and message to keep them instead of
      // going on to "ended".
      this.update({ state: 'failed', endMessage })
      await this.end('provider_error')
    }
  }

  /** The first one counts; all others wait for it. */
  end(reason = 'customer_ended', message: string | null = null): Promise<void> {
    // The reason and message of a later caller are dropped: hanging up after the server's
    // termination doesn't change what is reported.
    return (this.#end ??= this.#finish(reason, message))
  }

  setMuted(muted: boolean) {
    // The connection remembers the choice, so muting also works before the microphone has opened.
    this.#connection.setLocalAudioEnabled(!muted)
    this.update({ muted })
  }

  handleConnectionState(connection: RTCPeerConnectionState) {
    if (this.#end) return
    if (connection === 'disconnected') this.update({ state: 'reconnecting' })
    // Only a recovery leads back to listening. The first "connected" of a call finds another state
    // and is left to #begin.
    if (connection === 'connected' && this.state.state === 'reconnecting') this.update({ state: 'listening' })
    if (connection === 'failed') {
      this.update({ state: 'failed' })
      void this.end('provider_error')
    }
  }

  handleProviderEvent(text: string) {
    if (this.#end) return
    const event = decodeJsonMap(text)
    // Read before follow, which may change it. The check below uses !==, so a change made inside
    // the same object would go unnoticed.
    const { pending } = this.#dialogue.transcript
    // An event that has no bearing on the state gives nothing here, and the present state stays.
    const state = this.#dialogue.follow(event) ?? this.state.state
    this.update({ state, items: this.#dialogue.transcript.items })
    if (this.#dialogue.transcript.pending !== pending) this.#reports?.keep()
    if (event.type === 'response.done') this.#reports?.add(readMapField(readMapField(event, 'response'), 'usage'))
    // Goes through "ending" to "ended", not to "failed", with the provider's message as the reason
    // shown. Without an error map the call ends all the same, with no message.
    if (event.type === 'error') {
      const error = readMapOrNull(event, 'error')
      void this.end('provider_error', error && readStringField(error, 'message'))
    }
  }

  get #repository() {
    return this.#container.read(liveVoiceRepositoryProvider)
  }

  #begin({ id, heartbeatSeconds }: LiveVoiceSession) {
    // Elapsed time is taken from the clock, not counted in ticks, so late ticks add no drift: 3700
    // ms after the start it is 3.
    const startedAt = Date.now()
    const beat = async () => this.#apply(await this.#repository.sendLiveVoiceHeartbeat(id))
    // The server's interval is kept within bounds: 15 gives a beat each 15000 ms, 2 is raised to 5
    // seconds and 600 lowered to 120.
    this.#timers = [
      setInterval(() => this.update({ elapsedSeconds: Math.floor((Date.now() - startedAt) / 1000) }), 1000),
      // One that fails is made up for by the next.
      setInterval(() => beat().catch(() => {}), clamp(heartbeatSeconds, 5, 120) * 1000),
    ]
    this.update({ state: 'listening' })
  }

  #apply({ session, remainingSeconds, terminate, message, conversationId }: LiveVoiceStatus) {
    // A status can still arrive after the end, from the last report or a heartbeat under way. It
    // may name the chat, but must not warn or end again; a null leaves the known id alone.
    if (this.#end) return this.update({ conversationId: conversationId ?? this.state.conversationId })
    // With thresholds 300 and 60, a status of 290 makes 300 due and the next one of 275 nothing. A
    // drop from 310 straight to 50 makes both due, but gives one warning, of 50 seconds.
    const isDue = (threshold: number) => threshold >= remainingSeconds && !this.#announcedThresholds.has(threshold)
    const due = session.warningThresholds.filter(isDue)
    for (const threshold of due) this.#announcedThresholds.add(threshold)
    if (due.length > 0) this.update({ warnedSeconds: remainingSeconds })
    if (terminate !== null) void this.end(terminate, message)
  }

  /**
   * Everything before the await runs in one go, so the microphone is released without waiting for
   * the server.
   */
  async #finish(reason: string, message: string | null) {
    for (const timer of this.#timers) clearInterval(timer)
    const { transcript } = this.#dialogue
    // Comes before the items are read, so that the last state shown and the report include what it
    // changes.
    transcript.finishAnswer()
    const { state, endMessage } = this.state
    const hasFailed = state === 'failed'
    this.update({
      state: hasFailed ? state : 'ending',
      endMessage: endMessage ?? message,
      items: transcript.items,
    })
    this.#connection.closeRealtimeConnection()
    await this.#reports?.end(reason)
    if (!hasFailed) this.update({ state: 'ended' })
  }
}
