import { type Conversation, type Conversations, titleOf } from '#backend/ai/chat/conversations.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'

interface SpokenLine {
  role: 'user' | 'assistant'
  text: string
}

interface LiveCall {
  id: string
  owner: Owner
  startedAt: number
  /** The talk time that it began with, in seconds. */
  limit: number
  lines: SpokenLine[]
  /** Holds what was said: the chat that the call came from, or a new one once the call is over. */
  conversation: Conversation | undefined
  heardAt: number
  endedAt: number | undefined
  /** Calls off the end of a call that is not heard of any more. */
  keepAlive: () => void
}

/** Seconds of talk that everybody has in a day. */
const allowance = 20 * 60
const day = 86_400
const heartbeat = 15
const endedElsewhere = 'ارتباط با سرور قطع شد، یا گفت‌وگوی زندهٔ دیگری شروع شده است.'

/** Every customer's live calls: how long they talk and what is said. */
export class LiveCalls {
  readonly #calls = new OwnedThings<LiveCall>('این تماس پیدا نشد.')

  constructor(
    private readonly clock: Clock,
    private readonly conversations: Conversations,
  ) {}

  remainingOf(owner: Owner): number {
    const since = this.clock.now() - day * 1000
    const recent = this.#calls.of(owner).filter(({ startedAt }) => startedAt > since)
    return Math.max(0, allowance - recent.reduce((sum, call) => sum + this.#elapsed(call), 0))
  }

  isCalling = (owner: Owner): boolean => this.#calls.of(owner).some(({ endedAt }) => endedAt === undefined)

  open(owner: Owner, conversationId: string | undefined): LiveCall {
    const conversation = conversationId === undefined ? undefined : this.conversations.find(owner, conversationId)
    for (const earlier of this.#calls.of(owner)) this.end(earlier, earlier.heardAt)
    const call: LiveCall = {
      id: newId('call'),
      owner,
      startedAt: this.clock.now(),
      limit: this.remainingOf(owner),
      lines: [],
      conversation,
      heardAt: this.clock.now(),
      endedAt: undefined,
      keepAlive: () => {},
    }
    this.hearOf(call)
    return this.#calls.add(call)
  }

  find(owner: Owner, id: string): LiveCall {
    return this.#calls.find(owner, id)
  }

  hearOf(call: LiveCall): void {
    call.keepAlive()
    call.heardAt = this.clock.now()
    call.keepAlive = this.clock.after(4 * heartbeat, () => this.end(call, call.heardAt))
  }

  /** Writes what was said into its conversation. Nobody pays for the time after their phone was last heard of. */
  end(call: LiveCall, endedAt = this.clock.now()): void {
    call.keepAlive()
    call.endedAt ??= endedAt
    const lines = call.lines.splice(0)
    if (lines.length === 0) return
    call.conversation ??= this.conversations.open(call.owner, { title: titleOf(lines[0]!) })
    for (const line of lines) this.conversations.add(call.conversation, line)
  }

  sessionJson(call: LiveCall): Json {
    return {
      id: call.id,
      status: call.endedAt === undefined ? 'active' : 'ended',
      termination_reason: null,
      elapsed_seconds: this.#elapsed(call),
      effective_limit_seconds: call.limit,
      session_remaining_seconds: this.#remaining(call),
      warning_thresholds_seconds: [300, 120, 60],
      heartbeat_seconds: heartbeat,
    }
  }

  statusJson(call: LiveCall): Json {
    const isTimeUp = this.#remaining(call) === 0
    const isOver = call.endedAt !== undefined
    return {
      session: this.sessionJson(call),
      remaining_seconds: this.#remaining(call),
      terminate: isTimeUp ? 'limit_reached' : isOver ? 'ended_elsewhere' : null,
      message: isTimeUp ? 'زمان گفت‌وگوی زندهٔ امروز شما تمام شد.' : isOver ? endedElsewhere : null,
      conversation_id: call.conversation?.id ?? null,
    }
  }

  #elapsed({ startedAt, endedAt = this.clock.now() }: LiveCall): number {
    return Math.floor((endedAt - startedAt) / 1000)
  }

  #remaining = (call: LiveCall): number => Math.max(0, call.limit - this.#elapsed(call))
}
