/*
 * Collects a file that arrives in pieces and hands it over as one array. A route opens an upload
 * for an owner, finds it again by its id, adds chunks strictly one after the other, and completes
 * it once `received` has reached `size`. The upload object itself carries all the state between
 * these calls.
 */
import { fail, type Json, refuse } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { VideoProject } from './video-projects.ts'

export const purposes = ['source_video', 'replacement_face', 'reference_image', 'reference_video'] as const

export interface VideoUpload {
  id: string
  owner: Owner
  project: VideoProject
  purpose: (typeof purposes)[number]
  name: string
  size: number
  received: number
  chunks: Uint8Array<ArrayBuffer>[]
  /** Its answer, once the file is whole: a lost one comes again. */
  completed?: Promise<Json>
}

/**
 * Clients are told this size in the JSON; `add` itself takes chunks of other lengths too.
 */
const chunkBytes = 1024 * 1024

/** Files on their way, piece by piece. */
export class VideoUploads {
  readonly #uploads = new OwnedThings<VideoUpload>('این بارگذاری پیدا نشد؛ فایل را دوباره بفرستید.')

  open(file: Pick<VideoUpload, 'owner' | 'project' | 'purpose' | 'name' | 'size'>): VideoUpload {
    return this.#uploads.add({ ...file, id: newId('up'), received: 0, chunks: [] })
  }

  find(owner: Owner, id: string): VideoUpload {
    return this.#uploads.find(owner, id)
  }

  add(upload: VideoUpload, offset: number, chunk: Uint8Array<ArrayBuffer>): void {
    // Only the next missing byte is accepted: after one chunk of 1,048,576 bytes, the next offset
    // must be 1,048,576. Thus a chunk sent twice can't be stored twice.
    if (offset !== upload.received) fail('CONFLICT', 409, 'این بخش از فایل در جای خودش نیست.')
    if (offset + chunk.length > upload.size) refuse('file', 'فایل بزرگ‌تر از اندازهٔ اعلام‌شده است.')
    upload.chunks.push(chunk)
    upload.received += chunk.length
  }

  /** Has the whole file worked on, once. */
  complete(upload: VideoUpload, work: (content: Uint8Array<ArrayBuffer>) => Promise<Json>): Promise<Json> {
    if (upload.completed) return upload.completed
    if (upload.received < upload.size) fail('CONFLICT', 409, 'فایل هنوز کامل نرسیده است.')
    const content = new Uint8Array(Buffer.concat(upload.chunks))
    // The joined copy is all that is needed now, so the pieces can go from memory; `received`
    // stays as it was.
    upload.chunks = []
    // The promise is stored before anything is awaited, so a second request during the work shares
    // it instead of starting the work again.
    upload.completed = work(content)
    return upload.completed
  }

  json = ({ id, received }: VideoUpload): Json => ({ id, received, chunk_size: chunkBytes })
}
