import type { Json } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'

/** A clip or a picture of somebody's. */
export interface MediaAsset {
  id: string
  /** Where `files` lends it. */
  address: string
  width: number
  height: number
  seconds?: number
  /** The address of a still picture. */
  poster?: string
}

/** The address is another one each time, as those are that hold for a while. */
export const assetJson = ({ id, address, width, height, seconds, poster }: MediaAsset): Json => ({
  id,
  url: `${address}?read=${newId()}`,
  width,
  height,
  ...(seconds !== undefined && { duration: Math.round(seconds * 1000) / 1000 }),
  ...(poster && { thumbnail: poster }),
})
