import { createRequire } from 'node:module'
import { WorkerThread } from '#backend/core/worker-thread.ts'

/** From 0 to 1, from the left and from the top. */
export type Point = readonly [x: number, y: number]

export type PictureFormat = 'png' | 'jpeg' | 'webp'

interface PictureLook {
  /** As it is to be looked at, whatever way the phone was held. */
  width: number
  height: number
  /** "jpeg", "png", "webp", "heif" … */
  format: string
  hasAlpha: boolean
}

export interface MadePicture {
  content: Uint8Array<ArrayBuffer>
  /** "image/png" */
  type: string
  width: number
  height: number
}

/** In pixels. */
export interface Face {
  /** How sure it is that this is one, up to 1. */
  score: number
  x: number
  y: number
  width: number
  height: number
  /** The head around it. */
  crop: MadePicture
}

type Jobs = {
  look: { details: { file: Uint8Array }; result: PictureLook | undefined }
  draw: { details: { svg: string; format: PictureFormat }; result: MadePicture }
  shrink: { details: { file: Uint8Array; size: number }; result: MadePicture }
  enlarge: { details: { file: Uint8Array; factor: number; format: PictureFormat }; result: MadePicture }
  onColor: { details: { file: Uint8Array; color: string; format: PictureFormat }; result: MadePicture }
  cutOut: {
    details: { file: Uint8Array; outline?: readonly Point[]; format: PictureFormat }
    result: MadePicture | undefined
  }
  findFaces: { details: { file: Uint8Array }; result: Face[] }
}

/** Works on pictures and clips, and loads the large packages for that when a job first needs them. */
export const mediaThread = new WorkerThread<Jobs>(new URL('./worker/media-worker.mjs', import.meta.url))

const require = createRequire(import.meta.url)

/** Whether they are installed: they are optional. */
export function hasPackages(...names: string[]): boolean {
  try {
    for (const name of names) require.resolve(name)
    return true
  } catch {
    return false
  }
}
