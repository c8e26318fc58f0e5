import { ApiException } from '#core/api/api-exception.ts'
import { decodeJsonMap, type JsonMap, readMapOrNull, readStringOrNull } from '#core/api/json.ts'
import { draftsProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import type { DraftPlace } from '#core/drafts/drafts.ts'
import type { Container } from '#core/state/container.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { aiRunFingerprint } from '#features/ai/hub/runs/run-fingerprint.ts'
import { isLost, startAiToolRun } from '#features/ai/hub/runs/start-ai-tool-run.ts'
import { startedGeneration, type VideoOrder } from '../video-repository.ts'

export interface PaidOrder extends VideoOrder {
  readonly project: string
  /** The token of the price that was agreed on. */
  readonly quote: string
}

/**
 * The last paid job of a tool, beside what was typed there: its request until the server has answered, then its video
 * until that has shown. So neither a lost answer nor a closed page has anybody pay again for the same.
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

  async start(order: PaidOrder, signal: AbortSignal): Promise<AiToolRun> {
    const request = this.#requestFor(order)
    this.#place.keep(JSON.stringify({ request }))
    try {
      const run = await startAiToolRun(this.container, this.slug, request, { signal })
      // The key ends here: the same settings once more are another video.
      this.follow(startedGeneration(run.raw))
      return run
    } catch (failure) {
      if (isRefused(failure)) this.forget()
      throw failure
    }
  }

  follow(generationId: string | null) {
    this.#place.keep(generationId === null ? undefined : JSON.stringify({ generation: generationId }))
  }

  forget() {
    this.#place.keep(undefined)
  }

  get #kept(): JsonMap {
    return decodeJsonMap(this.#place.text)
  }

  /** After a lost answer just the same again, with its price: the server then knows the job that it has begun. */
  #requestFor(order: PaidOrder): JsonMap {
    const unanswered = readMapOrNull(this.#kept, 'request')
    const isSame = unanswered !== null && this.#subjectOf(unanswered) === this.#subjectOf({ ...order })
    return isSame ? unanswered : { ...order, idempotency_key: newRequestId() }
  }

  #subjectOf({ quote: _, ...order }: JsonMap): string {
    return aiRunFingerprint(this.slug, order)
  }
}

/** Nothing was begun for sure. */
const isRefused = (failure: unknown): boolean =>
  failure instanceof ApiException && !isLost(failure) && failure.kind !== 'CANCELLED' && failure.category !== 'auth'
