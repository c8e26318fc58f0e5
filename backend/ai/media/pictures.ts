import { hasPackages, mediaThread, type PictureFormat, type Point } from './media-thread.ts'

/** Otherwise none of these works. */
export const canWorkOnPictures = () =>
  hasPackages(
    'sharp',
    '@litertjs/core',
    '@mediapipe/face_detection/package.json',
    '@mediapipe/selfie_segmentation/package.json',
    '@techstark/opencv-js',
  )

/** Nothing for a file that is no picture, or a broken one. */
export const lookAtPicture = (file: Uint8Array) => mediaThread.do('look', { file })

/** A drawing as a photo, for samples: `drawPicture(drawnScene(900, 700, drawnPerson({ x: 640, y: 330 })))`. */
export const drawPicture = (svg: string, format: PictureFormat = 'jpeg') => mediaThread.do('draw', { svg, format })

/** A small one for lists and previews, as WebP: its longer side has at most `size` pixels. */
export const shrink = (file: Uint8Array, size: number) => mediaThread.do('shrink', { file, size })

/** Larger by `factor`, and sharper. */
export const enlarge = (file: Uint8Array, factor: number, format: PictureFormat) =>
  mediaThread.do('enlarge', { file, factor, format })

interface CutOutOptions {
  /** Around what is to stay. */
  outline?: readonly Point[]
  format?: 'png' | 'webp'
}

/** Only the people, else whatever stands out; with an outline, the thing within it. The rest is see-through. Nothing where there is none. */
export const cutOut = (file: Uint8Array, { outline, format = 'png' }: CutOutOptions = {}) =>
  mediaThread.do('cutOut', { file, outline, format })

/** What was cut out, in front of a colour such as "#ffffff". */
export const onColor = (file: Uint8Array, color: string, format: PictureFormat) =>
  mediaThread.do('onColor', { file, color, format })

/** From left to right. */
export const findFaces = (file: Uint8Array) => mediaThread.do('findFaces', { file })
