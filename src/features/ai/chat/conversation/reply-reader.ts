import { ApiException } from '#core/api/api-exception.ts'
import type { StreamedEvent } from '#core/api/event-parser.ts'
import { chatFailureText } from '../records/chat-failure-text.ts'
import { newReply, type ReplyProgress } from '../records/reply-progress.ts'
import { applyChatEvent } from './chat-events.ts'

/** How long a connection may say nothing before it is doubted. */
const trustedSilence = 20_000
/** How long words may be under way that the server has written already. */
const travelTime = 1000
/** How long a stopped reply may take to say which one it is. */
const namingTime = 10_000

interface ReplyReaderOptions {
  /** Null in a new chat: the first event names it. */
  conversationId: string | null
  open: (signal: AbortSignal) => AsyncIterable<StreamedEvent>
  onProgress: (progress: ReplyProgress) => void
  /** Whether the server has written more of the reply than this. */
  isAhead: (progress: ReplyProgress) => Promise<boolean>
}

/** Reads one reply from its first event to its end. */
export class ReplyReader {
  #progress: ReplyProgress
  #isStopped = false
  #isOver = false
  #timer: ReturnType<typeof setTimeout> | undefined
  #silence: ReturnType<typeof setTimeout> | undefined
  readonly #connection = new AbortController()

  constructor(private readonly options: ReplyReaderOptions) {
    this.#progress = { ...newReply, conversationId: options.conversationId }
  }

  /** Gives the reply as it ended. Fails if nothing tells that the server has the message at all. */
  async read(): Promise<ReplyProgress> {
    let hasBegun = false
    try {
      for await (const event of this.options.open(this.#connection.signal)) {
        hasBegun = true
        this.#expectMore()
        this.#progress = applyChatEvent(this.#progress, event)
        if (this.#progress.phase === 'completed' || this.#progress.phase === 'failed') return this.#progress
        this.options.onProgress(this.#progress)
        if (this.#isStopped && this.#isNamed) break
      }
    } catch (failure) {
      const isRefusal = failure instanceof ApiException && failure.kind !== 'CANCELLED'
      if (!hasBegun && isRefusal) throw failure
    } finally {
      this.#isOver = true
      clearTimeout(this.#timer)
      clearTimeout(this.#silence)
    }
    if (!hasBegun) throw new ApiException('NETWORK', 'اتصال برقرار نشد. دوباره تلاش کنید.')
    return this.#isStopped ? { ...this.#progress, phase: 'stopped' } : connectionLost(this.#progress)
  }

  /**
   * The user has seen enough. Without its ids the reply could not be found again, so these are waited for; true if it
   * ends at once.
   */
  stop(): boolean {
    this.#isStopped = true
    if (this.#isNamed) this.#leave()
    else this.#timer ??= setTimeout(() => this.#leave(), namingTime)
    return this.#isNamed
  }

  /** The page has gone. A request that ended before the server has named the reply might never have arrived. */
  leaveOnceNamed() {
    this.#isStopped = true
    clearTimeout(this.#timer)
    if (this.#isNamed) this.#leave()
  }

  /** A dead connection doesn't say so: the reply just stands still here, while the server writes on. */
  async doubtConnection() {
    const seen = this.#progress
    const isDead = this.#isNamed && (await this.options.isAhead(seen).catch(() => false))
    if (this.#isOver || this.#progress !== seen) return
    this.#expectMore(isDead)
  }

  /** Every event begins the waiting anew. */
  #expectMore(isDead = false) {
    clearTimeout(this.#silence)
    this.#silence = isDead
      ? setTimeout(() => this.#leave(), travelTime)
      : setTimeout(() => void this.doubtConnection(), trustedSilence)
  }

  #leave() {
    this.#connection.abort()
  }

  get #isNamed(): boolean {
    return this.#progress.conversationId !== null && this.#progress.assistantMessageId !== null
  }
}

function connectionLost(progress: ReplyProgress): ReplyProgress {
  const errorCode = 'connection_lost'
  return { ...progress, phase: 'failed', errorCode, errorMessage: chatFailureText(errorCode, progress.imageReply) }
}
