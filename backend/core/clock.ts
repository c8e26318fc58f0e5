interface Task {
  due: number
  run: () => void
}

const longestTimer = 2 ** 31 - 1

/** The back end's own time and everything that happens by itself. Moving it forward runs what falls due on the way. */
export class Clock {
  #ahead = 0
  #frozenAt: number | undefined
  #running: number | undefined
  #tasks: Task[] = []
  #timer: NodeJS.Timeout | undefined

  now(): number {
    return this.#running ?? (this.#frozenAt ?? Date.now()) + this.#ahead
  }

  /** ISO 8601 time, `seconds` from now. */
  iso(seconds = 0): string {
    return new Date(this.now() + seconds * 1000).toISOString()
  }

  /** Runs `run` once, `seconds` from now; the result calls it off. */
  after(seconds: number, run: () => void): () => void {
    const task = { due: this.now() + seconds * 1000, run }
    this.#tasks.push(task)
    this.#arm()
    return () => {
      this.#tasks = this.#tasks.filter((other) => other !== task)
    }
  }

  advance(seconds: number): void {
    const target = this.now() + seconds * 1000
    this.#runUntil(target)
    this.#ahead += seconds * 1000
    this.#arm()
  }

  /** From now on only `advance` moves it: for journeys that look at a moment which would soon be over. */
  freeze(): void {
    this.#frozenAt ??= Date.now()
    clearTimeout(this.#timer)
  }

  runDue(): void {
    this.#runUntil(this.now())
    this.#arm()
  }

  stop(): void {
    clearTimeout(this.#timer)
    this.#tasks = []
  }

  #runUntil(target: number): void {
    for (;;) {
      const next = this.#tasks.reduce<Task | undefined>(
        (first, task) => (first && first.due <= task.due ? first : task),
        undefined,
      )
      if (!next || next.due > target) return
      this.#tasks = this.#tasks.filter((task) => task !== next)
      this.#running = next.due
      try {
        next.run()
      } finally {
        this.#running = undefined
      }
    }
  }

  #arm(): void {
    clearTimeout(this.#timer)
    if (this.#tasks.length === 0) return
    const wait = Math.min(...this.#tasks.map((task) => task.due)) - this.now()
    if (wait > 0 && this.#frozenAt !== undefined) return
    this.#timer = setTimeout(() => this.runDue(), Math.min(Math.max(wait, 0), longestTimer))
    this.#timer.unref()
  }
}
