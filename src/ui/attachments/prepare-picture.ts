import { hasImageName, mimeTypeForFileName } from './attachment-rules.ts'
import { readablePhoto } from './photo/readable-photo.ts'

const longestSide = 2048

let pictureCount = 0

/** A name that says what the file is: pictures from the camera often come without one. */
function ensureImageFileName(fileName: string): string {
  return hasImageName(fileName) ? fileName : `photo-${Date.now()}-${++pictureCount}.jpg`
}

/**
 * Makes a picture small enough to send, in a format that everyone can open.
 * Undefined for one that this phone cannot read: under another name it would only fail later.
 */
export async function preparePicture(original: File): Promise<File | undefined> {
  let file = original
  let picture = await decode(file)
  if (!picture) {
    // Phones keep their photos in a format that browsers don't know.
    file = await readablePhoto(original)
    picture = await decode(file)
  }
  if (!picture) return undefined
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height))
  const name = ensureImageFileName(file.name)
  if (scale === 1 && name === file.name) {
    picture.close()
    return file
  }
  const canvas = new OffscreenCanvas(Math.round(picture.width * scale), Math.round(picture.height * scale))
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height)
  picture.close()
  const type = mimeTypeForFileName(name)
  return new File([await canvas.convertToBlob({ type, quality: 0.85 })], name, { type })
}

const decode = (file: File) => createImageBitmap(file).catch(() => undefined)
