/** For the worker. */
export interface HeicJob {
  readonly file: File
  /** What a photo without any loss may take, or 0 for no limit; left out, a small one is wanted. */
  readonly maxBytes?: number
}

/** The photo as a format that every browser knows; nothing where it can't be read. */
export function convertHeic(job: HeicJob, signal?: AbortSignal): Promise<File | undefined> {
  const worker = new Worker(new URL('./heic-worker.ts', import.meta.url), { type: 'module' })
  return new Promise<File | undefined>((resolve) => {
    worker.onmessage = ({ data }: MessageEvent<Blob | undefined>) => resolve(data && renamed(job.file, data))
    worker.onerror = (event) => {
      event.preventDefault()
      resolve(undefined)
    }
    signal?.addEventListener('abort', () => resolve(undefined))
    worker.postMessage(job)
  }).finally(() => worker.terminate())
}

function renamed({ name }: File, content: Blob): File {
  const ending = content.type === 'image/png' ? 'png' : 'jpg'
  return new File([content], `${name.replace(/\.[^.]*$/, '')}.${ending}`, { type: content.type })
}
