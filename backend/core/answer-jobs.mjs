import { parentPort } from 'node:worker_threads'

/**
 * For the thread that a `WorkerThread` opens: one function for each job. Plain JavaScript, because such a thread
 * doesn't get the loader for TypeScript that the others have.
 */
export function answerJobs(jobs) {
  parentPort.on('message', async ({ id, job, details }) => {
    try {
      parentPort.postMessage({ id, result: await jobs[job](details) })
    } catch (fault) {
      parentPort.postMessage({ id, fault: String(fault?.stack ?? fault) })
    }
  })
}
