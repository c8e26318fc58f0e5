import { Notifier } from '#core/state/notifier.ts'
import { newReply, type ReplyProgress } from '../records/reply-progress.ts'

/** The shortest time between two drawings of the text, in milliseconds. */
const pause = 50

/** The reply that is being written. It changes many times a second, and only its own row is drawn again. */
export class GrowingReply extends Notifier<ReplyProgress> {
  #latest = newReply
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor() {
    super(newReply)
  }

  /** Words are shown a few at a time; whatever else is new, at once. */
  show(progress: ReplyProgress) {
    const { phase, images } = this.#latest
    this.#latest = progress
    if (progress.phase !== phase || progress.images.length !== images.length) this.#flush()
    else this.#timer ??= setTimeout(() => this.#flush(), pause)
  }

  begin() {
    this.#latest = newReply
    this.#flush()
  }

  #flush() {
    clearTimeout(this.#timer)
    this.#timer = undefined
    this.state = this.#latest
  }
}
