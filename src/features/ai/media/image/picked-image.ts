import { copyText } from '#core/theme/copy-text.ts'
import { readablePhoto } from '#ui/attachments/photo/readable-photo.ts'
import { formatMegapixels, type ImageToolConfig } from './image-tool-config.ts'

/** A photo from the phone, in a format that can be shown and sent. */
export interface PickedImage {
  readonly file: File
  /** As it is looked at, whichever way the phone was held; nothing where that can't be read. */
  readonly size?: { readonly width: number; readonly height: number }
}

/** Makes a chosen photo ready to be sent. `maxBytes` of 0 is no limit. */
export async function preparePickedImage(file: File, maxBytes: number, signal: AbortSignal): Promise<PickedImage> {
  const readable = await readablePhoto(file, maxBytes, signal)
  return { file: readable, size: await readImageSize(readable) }
}

/** Reads no more than the browser needs to lay the picture out. */
async function readImageSize(file: File): Promise<PickedImage['size']> {
  const picture = new Image()
  picture.src = URL.createObjectURL(file)
  try {
    await new Promise((resolve, reject) => Object.assign(picture, { onload: resolve, onerror: reject }))
    return { width: picture.naturalWidth, height: picture.naturalHeight }
  } catch {
    return undefined
  } finally {
    URL.revokeObjectURL(picture.src)
  }
}

type Limits = Pick<ImageToolConfig, 'maxFileMb' | 'maxWidth' | 'maxHeight' | 'maxInputPixels'>

/** Why the tool can't take a photo, as far as the phone can tell. */
export function validatePickedImage(limits: Limits, { file, size }: PickedImage): string | undefined {
  const { maxFileMb, maxWidth, maxHeight, maxInputPixels } = limits
  if (maxFileMb > 0 && file.size > maxFileMb * 1024 * 1024) {
    return copyText('حجم عکس حداکثر {n} مگابایت است.', { n: maxFileMb })
  }
  if (!size) return undefined
  const { width, height } = size
  if ((maxWidth > 0 && width > maxWidth) || (maxHeight > 0 && height > maxHeight)) {
    return copyText('ابعاد عکس حداکثر {w}x{h} پیکسل است.', { w: maxWidth, h: maxHeight })
  }
  if (maxInputPixels > 0 && width * height > maxInputPixels) {
    const n = formatMegapixels(maxInputPixels)
    return copyText('این عکس بیش از اندازه بزرگ است؛ حداکثر {n} مگاپیکسل.', { n })
  }
  return undefined
}
