import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'

export interface ReplyStep {
  /** Seconds after the step before. */
  after: number
  /** Does the work, and gives the event that tells of it. */
  run: () => ReplyEvent
}

export type ReplyEvent = readonly [name: string, data: Json]

/** A reply that is written step by step on the clock, whether anybody listens or not. */
export class ReplyJob {
  readonly #events: ReplyEvent[] = []
  #isOver = false
  #tellReaders = () => {}
  #news = this.#nextNews()

  constructor(clock: Clock, steps: Iterator<ReplyStep>) {
    const goOn = () => {
      const { value: step, done } = steps.next()
      this.#isOver = done === true
      if (step) {
        clock.after(step.after, () => {
          this.#events.push(step.run())
          goOn()
        })
      }
      this.#tellReaders()
      this.#news = this.#nextNews()
    }
    goOn()
  }

  /** All events from the first one on, as they come. */
  async *read(): AsyncGenerator<ReplyEvent> {
    for (let next = 0; ; next += 1) {
      while (next >= this.#events.length) {
        if (this.#isOver) return
        await this.#news
      }
      yield this.#events[next]!
    }
  }

  #nextNews(): Promise<void> {
    return new Promise((resolve) => {
      this.#tellReaders = resolve
    })
  }
}
