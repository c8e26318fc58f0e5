import type { ApiException } from '#core/api/api-exception.ts'
import {
  decodeJsonMap,
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { draftsProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { Container } from '#core/state/container.ts'
import type { AiToolRun } from './ai-tool-run.ts'
import { aiRunFingerprint, hashOf } from './run-fingerprint.ts'
import { sentFilesProvider } from './sent-files.ts'
import { isLost } from './start-ai-tool-run.ts'

/** The last run that the user has started at one place. */
export type StartedRun = ReturnType<typeof StartedRun.fromJson>

const StartedRun = {
  fromJson: (json: JsonMap) => ({
    /** Its idempotency key. */
    key: readStringField(json, 'key'),
    /** The hash of what was asked for. */
    request: readStringField(json, 'request'),
    /** The tool, and what it was sent: after a lost answer only the same once more tells what has come of it. */
    tool: readStringField(json, 'tool'),
    input: readMapField(json, 'input'),
    action: readStringField(json, 'action'),
    busyLabel: readStringField(json, 'busyLabel'),
    /** The open text that it works on. */
    textId: readStringOrNull(json, 'textId'),
    /** When it was asked for, by the phone's clock. */
    startedAt: readIntField(json, 'startedAt'),
    /** When that was done for the first time, where no answer came and the user had to ask again. */
    firstStartedAt: readIntField(json, 'firstStartedAt'),
    /** A guest has asked, who pays nothing. */
    isGuests: readBoolField(json, 'isGuests'),
    /** Known once the server has told of it. */
    runId: readStringOrNull(json, 'runId'),
    /** The user has read that it got lost, and may try again. */
    isLost: readBoolField(json, 'isLost'),
    /** The user wants nothing done about it, but who asks for the same again may have paid already. */
    isSetAside: readBoolField(json, 'isSetAside'),
    /** What has come of it, where that lies nowhere else. The user has seen it: the same asked again is another run. */
    result: readMapOrNull(json, 'result'),
  }),
}

type ToolRequest = Pick<StartedRun, 'tool' | 'input'>

/** The request of a run, to the letter. */
export const sentFor = ({ key, input }: Pick<StartedRun, 'key' | 'input'>): JsonMap => ({
  ...input,
  idempotency_key: key,
})

/** How long a user surely still wants what they have asked for. */
const wantedFor = 600_000

/** Whether it was asked for a moment ago. */
export const isRecent = ({ startedAt }: Pick<StartedRun, 'startedAt'>): boolean =>
  Math.abs(Date.now() - startedAt) < wantedFor

/** How many runs are remembered beside the last one. */
const mostOthers = 9

/**
 * What a page remembers of the run that it follows. Runs belong to users, not to pages: the last one of each place lies
 * with what was typed there, and so outlives the page, a restart and a session that the server ends, but is nobody else's.
 * Once another run has taken that place, in another tab or after a lost answer, only what was sent for it stays: whoever
 * asks for the same again has paid already.
 */
export class RunRecord {
  readonly #place: DraftPlace
  /** Of the run that the page follows. */
  #key: string | undefined

  constructor(
    private readonly container: Container,
    place: string,
  ) {
    this.#place = container.read(draftsProvider).open(`run/${place}`)
  }

  /** The latest, unless its result has shown. */
  get unseen(): StartedRun | undefined {
    const { latest } = this
    return latest?.result ? undefined : latest
  }

  get latest(): StartedRun | undefined {
    const kept = this.#kept
    return kept?.isSetAside ? undefined : kept
  }

  get #kept(): StartedRun | undefined {
    const json = decodeJsonMap(this.#place.text)
    return json.key ? StartedRun.fromJson(json) : undefined
  }

  /** What was sent for the runs before the last one whose results nobody has seen, by the hashes of what was asked for. */
  get #others(): JsonMap {
    return readMapOrNull(decodeJsonMap(this.#place.text), 'others') ?? {}
  }

  get #allSent(): JsonMap {
    const kept = this.#kept
    return kept && !kept.result ? { ...this.#others, [kept.request]: sentFor(kept) } : this.#others
  }

  /** What the user was told to have got lost, unless they ask for just that again. */
  lostBefore(request: ToolRequest): StartedRun | undefined {
    const kept = this.#kept
    return kept?.isLost && kept.request !== this.#hashOf(request) ? kept : undefined
  }

  /** What was asked for before this, as long as nobody has seen what came of it. */
  unseenBefore(request: ToolRequest): StartedRun | undefined {
    const { unseen } = this
    return unseen?.request === this.#hashOf(request) ? undefined : unseen
  }

  /** Just this was asked for, and the user still waits to see what comes of it. */
  awaitedFor(request: ToolRequest): StartedRun | undefined {
    const { unseen } = this
    return unseen?.request === this.#hashOf(request) && !unseen.isLost ? unseen : undefined
  }

  /** What to send: for the same request just what was sent before, until its result has shown. */
  requestFor(run: ToolRequest & Pick<StartedRun, 'action' | 'busyLabel' | 'textId' | 'isGuests'>): JsonMap {
    const request = this.#hashOf(run)
    const known = this.#allSent
    const sent = readMapOrNull(known, request) ?? { ...run.input, idempotency_key: newRequestId() }
    const { idempotency_key: _, ...input } = sent
    const key = readStringField(sent, 'idempotency_key')
    const before = this.unseen?.key === key ? this.unseen : undefined
    this.#key = key
    const startedAt = Date.now()
    const firstStartedAt = before?.firstStartedAt ?? startedAt
    const runId = before?.runId ?? null
    const started = { ...run, key, request, input, startedAt, firstStartedAt, runId }
    this.#keep({ ...started, isLost: false, isSetAside: false, result: null }, known)
    return sent
  }

  /** For a run that began earlier. */
  follow({ key }: Pick<StartedRun, 'key'>) {
    this.#key = key
    this.#change({ isLost: false, isSetAside: false })
  }

  /** The user has read that no answer came, and may want something else by now. */
  recordTold() {
    this.#change({ isLost: true })
  }

  recordRun({ runId }: Pick<AiToolRun, 'runId'>) {
    if (this.unseen?.runId !== runId) this.#change({ runId })
  }

  /** A refusal ends it, but not the answer that somebody has to sign in before they may see it. */
  recordFailure(failure: ApiException, { isTold }: { isTold: boolean }) {
    if (failure.kind === 'CANCELLED') return
    if (isLost(failure)) this.#change({ isLost: isTold })
    else if (failure.category !== 'auth' || !this.unseen?.runId) this.forget()
  }

  /** Its result has shown, and is there again until something new is typed or asked for. */
  keepResult({ raw }: Pick<AiToolRun, 'raw'>) {
    this.#change({ input: {}, result: raw })
  }

  /** Something new was typed. */
  forgetResult() {
    if (this.latest?.result) this.#keep(undefined)
  }

  forget() {
    if (this.#place.text === undefined) return
    const kept = this.#kept
    this.#keep(kept?.key === this.#key ? undefined : kept)
  }

  /** Nobody waits for the last one any more. */
  setAside() {
    this.#key = this.latest?.key
    this.#change({ isSetAside: true })
  }

  /** The user lets go of what was started here last. */
  letGo() {
    if (this.unseen?.isLost) return this.setAside()
    this.#key = this.latest?.key
    this.forget()
  }

  /** The same file sent again has another id: it is what is in it that counts. */
  #hashOf({ tool, input }: ToolRequest): string {
    return hashOf(aiRunFingerprint(tool, this.container.read(sentFilesProvider).contentsIn(input)))
  }

  #change(change: Partial<StartedRun>) {
    const kept = this.#kept
    if (kept && kept.key === this.#key) this.#keep({ ...kept, ...change })
  }

  #keep(run: StartedRun | undefined, known = this.#others) {
    const others = Object.entries(known).filter(([request]) => {
      const key = readMapField(known, request).idempotency_key
      return key !== this.#key && key !== run?.key
    })
    const kept = { ...run, ...(others.length > 0 && { others: Object.fromEntries(others.slice(-mostOthers)) }) }
    this.#place.keep(Object.keys(kept).length > 0 ? JSON.stringify(kept) : undefined)
  }
}
