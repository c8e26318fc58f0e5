import { ApiException } from '#core/api/api-exception.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import {
  decodeJsonMap,
  type JsonMap,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { BackoffPoller } from '#core/api/poller.ts'
import { appEventBusProvider, draftsProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { Container } from '#core/state/container.ts'
import { takeLock } from '#platform/take-lock.ts'
import { CallTranscript, type TranscriptEntry } from './call-transcript.ts'
import type { LiveVoiceStatus } from './live-voice-records.ts'
import { liveVoiceRepositoryProvider } from './live-voice-repository.ts'

/** What one answer of the assistant has used, with all that was said up to then; the end of a call has used nothing. */
interface CallReport {
  readonly key: string
  readonly usage: JsonMap | null
  /** From its first try on. */
  readonly entries: readonly TranscriptEntry[] | null
}

/** How long a report that nobody answers is sent again, in milliseconds. */
const repeating = { initial: 2000, maximum: 30_000, cap: 1_800_000 }

const readEntries = (json: JsonMap, key: string): TranscriptEntry[] =>
  readMapList(json, key).map((entry) => ({
    role: entry.role === 'user' ? 'user' : 'assistant',
    text: readStringField(entry, 'text'),
  }))

const readReport = (json: JsonMap): CallReport => ({
  key: readStringField(json, 'key'),
  usage: json.usage ? readMapField(json, 'usage') : null,
  entries: json.entries ? readEntries(json, 'entries') : null,
})

/** The only one that is remembered. */
let latest: CallReports | undefined

const lockOf = (id: string) => `live-call/${id}`

const openPlace = (container: Container): DraftPlace => container.read(draftsProvider).open('live-call')

/**
 * Tells the server what a call uses and what is said in it. Nothing else has those words, so they lie with the user's
 * drafts until it has answered: neither a restart nor a session that the server ends loses them.
 */
export class CallReports {
  readonly #place: DraftPlace
  readonly #isSameUser: () => boolean
  #reports: readonly CallReport[] = []
  #reason = 'provider_error'
  #isEnded = false
  #delivery: Promise<boolean> | undefined

  constructor(
    private readonly container: Container,
    private readonly id: string,
    private readonly transcript: CallTranscript,
    /** Hears what the server says of the call. */
    private readonly onStatus: (status: LiveVoiceStatus) => void = () => {},
    /** Tells other tabs that somebody follows the call. */
    private readonly lock = takeLock(lockOf(id)),
  ) {
    this.#place = openPlace(container)
    this.#isSameUser = sameSession(container)
    latest = this
  }

  /** For whoever comes back: tells the end of a call that was cut off, unless it goes on in another tab. */
  static async endLeft(container: Container) {
    const json = decodeJsonMap(openPlace(container).text)
    const id = readStringOrNull(json, 'id')
    const isFollowed = () => latest?.id === id && latest.#isSameUser()
    if (!id || isFollowed()) return
    const isSameUser = sameSession(container)
    const lock = takeLock(lockOf(id))
    if (!(await lock) || isFollowed() || !isSameUser()) return
    const left = new CallReports(container, id, new CallTranscript(readEntries(json, 'pending')), undefined, lock)
    left.#reports = readMapList(json, 'reports').map(readReport)
    void left.end(readStringField(json, 'reason'))
  }

  /** The phone remembers what was said up to now. */
  keep() {
    if (latest !== this) return
    const { id, transcript } = this
    if (this.#isEnded && this.#reports.length === 0) return this.#place.keep(undefined)
    const { pending } = transcript
    this.#place.keep(JSON.stringify({ id, reason: this.#reason, reports: this.#reports, pending }))
  }

  add(usage: JsonMap) {
    this.#add(usage)
    void this.#deliver()
  }

  /** Again and again until it has arrived, with the last words: the end must not overtake what was used before. */
  async end(reason: string) {
    this.#reason = reason
    this.#isEnded = true
    if (!this.#reports.some(({ usage }) => usage === null)) this.#add(null)
    const check = () => this.#deliver()
    const onStop = async () => (await this.lock)?.()
    if (await check()) void onStop()
    else new BackoffPoller({ ...repeating, check, onStop }).begin()
  }

  #add(usage: JsonMap | null) {
    this.#reports = [...this.#reports, { key: newRequestId(), usage, entries: null }]
    this.keep()
  }

  /** True once the server has answered all. */
  #deliver(): Promise<boolean> {
    return (this.#delivery ??= this.#sendAll().finally(() => {
      this.#delivery = undefined
    }))
  }

  /** One after the other: after a lost answer just the same is sent again, or the chat would say it twice. */
  async #sendAll(): Promise<boolean> {
    // Never in the name of another user.
    while (this.#reports[0] && this.#isSameUser()) {
      const [report, ...later] = this.#reports
      const entries = report.entries ?? this.transcript.takePending()
      this.#reports = [{ ...report, entries }, ...later]
      this.keep()
      try {
        await this.#send(report, entries)
      } catch (failure) {
        if (!(failure instanceof ApiException)) throw failure
        // The session is over, and its user may sign in again.
        if (failure.category === 'auth') return true
        if (report.usage === null ? failure.isUnanswered : failure.category === 'network') return false
        this.transcript.putBack(entries)
      }
      this.#reports = this.#reports.slice(1)
      this.keep()
    }
    return true
  }

  async #send({ key, usage }: CallReport, entries: readonly TranscriptEntry[]) {
    const repository = this.container.read(liveVoiceRepositoryProvider)
    if (usage) return this.onStatus(await repository.reportLiveVoiceUsage(this.id, entries, usage, key))
    const status = await repository.endLiveVoiceSession(this.id, this.#reason, entries, key)
    this.onStatus(status)
    this.container.read(appEventBusProvider).emit(new ChangeEvent('ai', status.conversationId))
  }
}
