import { hasPackages, type MadePicture } from '#backend/ai/media/media-thread.ts'
import { WorkerThread } from '#backend/core/worker-thread.ts'

interface ClipLook {
  /** As it is to be looked at, whatever way the phone was held. */
  width: number
  height: number
  seconds: number
}

export interface MadeClip extends ClipLook {
  content: Uint8Array<ArrayBuffer>
  /** "video/mp4" */
  type: string
}

/** Where a face was seen: its middle and width as parts of the picture. */
interface Sighting {
  time: number
  x: number
  y: number
  size: number
}

export interface FoundPerson {
  firstSeen: number
  lastSeen: number
  /** The face is large enough to replace it well. */
  isClear: boolean
  crop: MadePicture
  path: Sighting[]
}

interface FilmDetails {
  /** Shown one after the other. */
  pictures: Uint8Array[]
  /** Written over them. */
  words?: string
  seconds: number
  shortSide: number
  /** Width by height; the first picture's when there is none. */
  aspect: number | undefined
  camera: string | undefined
  hasSound: boolean
  seed: number
}

export interface Replacement {
  path: Sighting[]
  photo: Uint8Array
  /** The middle of the face that counts, as parts of the photo. */
  face: readonly [x: number, y: number]
}

type Jobs = {
  look: { details: { file: Uint8Array }; result: ClipLook | undefined }
  prepare: { details: { file: Uint8Array; start?: number; end?: number; shortSide: number }; result: MadeClip }
  poster: { details: { file: Uint8Array; size: number; part?: number }; result: MadePicture }
  findPeople: { details: { file: Uint8Array }; result: FoundPerson[] }
  swapPeople: {
    details: {
      file: Uint8Array
      people: Replacement[]
      /** The whole figure of the photo comes into the clip, not only the face. */
      isWhole: boolean
      isSharper?: boolean
      isVivid?: boolean
      keepsSound: boolean
      shortSide: number
    }
    result: MadeClip
  }
  makeFilm: { details: FilmDetails; result: MadeClip }
}

const thread = new WorkerThread<Jobs>(new URL('./clip-worker.mjs', import.meta.url))

/** Works on clips in a thread of their own: `onClips('poster', { file, size: 480 })`. What it makes carries a mark. */
export const onClips: typeof thread.do = (job, details) => thread.do(job, details)

export const canWorkOnClips = () => hasPackages('@napi-rs/webcodecs', 'mediabunny', 'vazirmatn/package.json')
