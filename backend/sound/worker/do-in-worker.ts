import { Worker } from 'node:worker_threads'

interface Jobs {
  speak: { details: { text: string; voice: string; pitch: number; speed: number }; result: Int16Array<ArrayBuffer> }
  packMp3: {
    details: { samples: Int16Array<ArrayBuffer>; rate: number; bitRate: number }
    result: Uint8Array<ArrayBuffer>
  }
  unpackMp3: { details: { file: Uint8Array }; result: { samples: Int16Array<ArrayBuffer>; rate: number } }
}

interface Answer {
  id: number
  result?: unknown
  fault?: string
}

/** One for the whole process, from the first sound on. */
let worker: Worker | undefined
let lastId = 0
const waiting = new Map<number, { resolve: (result: never) => void; reject: (fault: Error) => void }>()

export function doInWorker<Job extends keyof Jobs>(
  job: Job,
  details: Jobs[Job]['details'],
): Promise<Jobs[Job]['result']> {
  worker ??= openWorker()
  const id = ++lastId
  return new Promise((resolve, reject) => {
    waiting.set(id, { resolve, reject })
    worker!.ref()
    worker!.postMessage({ id, job, details })
  })
}

function openWorker(): Worker {
  const opened = new Worker(new URL('./sound-worker.mjs', import.meta.url))
  opened.on('message', ({ id, result, fault }: Answer) => {
    const { resolve, reject } = waiting.get(id)!
    waiting.delete(id)
    // Idle, it keeps no process alive.
    if (waiting.size === 0) opened.unref()
    if (fault === undefined) resolve(result as never)
    else reject(new Error(fault))
  })
  opened.on('error', (fault) => {
    worker = undefined
    for (const { reject } of waiting.values()) reject(fault)
    waiting.clear()
  })
  return opened
}
