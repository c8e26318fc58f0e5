import type { Json } from '#backend/core/answers.ts'

export type ReplyEvent = readonly [name: string, data: Json]
export type Tell = (name: string, data?: Json) => void

/** A reply that is written to its end, whether anybody listens or not. */
export class ReplyJob {
  readonly #events: ReplyEvent[] = []
  #isOver = false
  #tellReaders = () => {}
  #news = this.#nextNews()

  constructor(write: (tell: Tell) => Promise<void>) {
    const tell: Tell = (name, data = {}) => {
      this.#events.push([name, data])
      this.#wake()
    }
    void write(tell).finally(() => {
      this.#isOver = true
      this.#wake()
    })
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

  #wake(): void {
    this.#tellReaders()
    this.#news = this.#nextNews()
  }

  #nextNews(): Promise<void> {
    return new Promise((resolve) => {
      this.#tellReaders = resolve
    })
  }
}
