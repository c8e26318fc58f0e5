import { ApiException } from '#core/api/api-exception.ts'
import { decodeJsonMap, isJsonMap, type JsonMap, readIntField, readMapField, readStringOrNull } from '#core/api/json.ts'
import { draftsProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { onPhoneClock } from '#core/api/server-clock.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { Container } from '#core/state/container.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { isLost, startAiToolRun } from '#features/ai/hub/runs/start-ai-tool-run.ts'
import type { VideoGeneration } from '../video-generation.ts'
import { startedGeneration, type VideoOrder } from '../video-repository.ts'

interface PaidOrder extends VideoOrder {
  readonly project: string
  /** The token of the price that was agreed on. */
  readonly quote: string
}

/** Of what is known about the server's clock, in milliseconds. */
const clockError = 10_000

/** All that a video depends on, also what lies in its project. */
interface VideoSubject {
  /** By the ids of its files. */
  readonly subject: string
  /** By what is in them, as far as that is known: not after a restart. */
  readonly contents: string
}

/**
 * The last paid job of a tool, beside what was typed there: its request, then its video too, until that has shown. So
 * neither a lost answer nor one that comes when the page is closed has anybody pay again for the same.
 */
export class StartedVideo {
  readonly #place: DraftPlace

  constructor(
    private readonly container: Container,
    private readonly slug: string,
  ) {
    this.#place = container.read(draftsProvider).open(`video/${slug}`)
  }

  /** Whose video nobody has seen yet. */
  get generationId(): string | null {
    return readStringOrNull(this.#kept, 'generation')
  }

  /** No answer has told which video the last job has become. The same as `wanted` once more would tell. */
  isUnanswered(wanted?: VideoSubject): boolean {
    return this.#kept.request !== undefined && this.generationId === null && !(wanted && this.#isSame(wanted))
  }

  /** Finds the video of such a job among all that there are. */
  find(videos: readonly VideoGeneration[]): VideoGeneration | undefined {
    const { text } = readMapField(this.#kept, 'request')
    const since = readIntField(this.#kept, 'startedAt') - clockError
    const found = videos.find(
      ({ prompt, createdAt }) =>
        (prompt ?? '') === text && createdAt && onPhoneClock(new Date(createdAt)).getTime() > since,
    )
    if (found) this.#place.keep(JSON.stringify({ ...this.#kept, generation: found.id }))
    return found
  }

  async start(order: PaidOrder, video: VideoSubject, signal: AbortSignal): Promise<AiToolRun> {
    const known = this.#isSame(video) ? this.#kept : undefined
    const request = known ? readMapField(known, 'request') : { ...order, idempotency_key: newRequestId() }
    const startedAt = known?.startedAt ?? Date.now()
    const keep = (generation: string | null) =>
      this.#place.keep(JSON.stringify({ request, startedAt, ...video, generation }))
    keep(null)
    try {
      const run = await startAiToolRun(this.container, this.slug, request, { signal })
      const generation = startedGeneration(run.raw)
      if (generation === null && !signal.aborted) this.forget()
      else keep(generation)
      return run
    } catch (failure) {
      if (isRefused(failure)) this.forget()
      throw failure
    }
  }

  /** The user knows of it: the same settings once more are another video. */
  forget() {
    this.#place.keep(undefined)
  }

  get #kept(): JsonMap {
    return decodeJsonMap(this.#place.text)
  }

  /** Then just the same is sent as before, with its price: the server knows the job that it has begun. */
  #isSame({ subject, contents }: VideoSubject): boolean {
    const { request, ...kept } = this.#kept
    return isJsonMap(request) && (kept.subject === subject || kept.contents === contents)
  }
}

/** Nothing was begun for sure. */
const isRefused = (failure: unknown): boolean =>
  failure instanceof ApiException && !isLost(failure) && failure.kind !== 'CANCELLED' && failure.category !== 'auth'
