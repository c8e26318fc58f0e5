import { Worker } from 'node:worker_threads'

type JobTypes = Record<string, { details: object; result: unknown }>

interface Answer {
  id: number
  result?: unknown
  fault?: string
}

interface Waiting {
  resolve: (result: never) => void
  reject: (fault: Error) => void
}

/** Work that takes long, away from the thread that answers requests. The other side is `answer-jobs.mjs`. */
export class WorkerThread<Jobs extends JobTypes> {
  /** One for the whole process, from the first job on. */
  #worker: Worker | undefined
  #lastId = 0
  readonly #waiting = new Map<number, Waiting>()

  constructor(private readonly file: URL) {}

  do<Job extends keyof Jobs>(job: Job, details: Jobs[Job]['details']): Promise<Jobs[Job]['result']> {
    this.#worker ??= this.#open()
    const id = ++this.#lastId
    return new Promise((resolve, reject) => {
      this.#waiting.set(id, { resolve, reject })
      this.#worker!.ref()
      this.#worker!.postMessage({ id, job, details })
    })
  }

  #open(): Worker {
    const worker = new Worker(this.file)
    worker.on('message', ({ id, result, fault }: Answer) => {
      const { resolve, reject } = this.#waiting.get(id)!
      this.#waiting.delete(id)
      // Idle, it keeps no process alive.
      if (this.#waiting.size === 0) worker.unref()
      if (fault === undefined) resolve(result as never)
      else reject(new Error(fault))
    })
    worker.on('error', (fault) => {
      this.#worker = undefined
      for (const { reject } of this.#waiting.values()) reject(fault as Error)
      this.#waiting.clear()
    })
    return worker
  }
}
