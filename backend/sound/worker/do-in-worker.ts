/*
 * Passes sound jobs to one worker thread, started with this module and shared by its callers.
 * `Jobs` ties each job's name to its details and result, which types `doInWorker`.
 */
import { WorkerThread } from '#backend/core/worker-thread.ts'

type Jobs = {
  speak: { details: { text: string; voice: string; pitch: number; speed: number }; result: Int16Array<ArrayBuffer> }
  packMp3: {
    details: { samples: Int16Array<ArrayBuffer>; rate: number; bitRate: number }
    result: Uint8Array<ArrayBuffer>
  }
  unpackMp3: { details: { file: Uint8Array }; result: { samples: Int16Array<ArrayBuffer>; rate: number } }
}

const worker = new WorkerThread<Jobs>(new URL('./sound-worker.mjs', import.meta.url))

export const doInWorker: typeof worker.do = (job, details) => worker.do(job, details)
