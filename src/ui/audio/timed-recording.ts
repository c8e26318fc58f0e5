import { type RunningRecording, recorder } from '#platform/recorder.ts'

interface RecordingOptions {
  /** Asked once the user has allowed the microphone: the page or its user may have gone by then. */
  readonly isWanted: () => boolean
  /** Told how long it has been going on, in milliseconds: at the start and then every second. */
  readonly onElapsed: (elapsed: number) => void
  /** In milliseconds; without it there is no limit. */
  readonly longest?: number
  /** Called when that time is over, or the microphone has gone. */
  readonly onFull: () => void
}

/** One recording at a time, with its clock and its limit. */
export class TimedRecording {
  #isStarting = false
  #running: RunningRecording | undefined
  #startedAt = 0
  #clock: ReturnType<typeof setInterval> | undefined
  #limit: ReturnType<typeof setTimeout> | undefined

  /** In milliseconds, so far. */
  get elapsed(): number {
    return Date.now() - this.#startedAt
  }

  get isRunning(): boolean {
    return this.#running !== undefined
  }

  get isIdle(): boolean {
    return !this.#isStarting && !this.#running
  }

  /** Fails like the recorder itself. */
  async start({ isWanted, onElapsed, longest, onFull }: RecordingOptions) {
    this.#isStarting = true
    try {
      const running: RunningRecording = await recorder.start(() => this.#running === running && onFull())
      if (!isWanted()) return void running.stop()
      this.#running = running
      this.#startedAt = Date.now()
      onElapsed(0)
      this.#clock = setInterval(() => onElapsed(this.elapsed), 1000)
      if (longest) this.#limit = setTimeout(onFull, longest)
    } finally {
      this.#isStarting = false
    }
  }

  /** Lets go of the microphone. Gives nothing when nothing was recorded. */
  async end(): Promise<File | undefined> {
    const running = this.#running
    this.#running = undefined
    clearInterval(this.#clock)
    clearTimeout(this.#limit)
    return running?.stop().catch(() => undefined)
  }
}
