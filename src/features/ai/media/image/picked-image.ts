import { copyText } from '#core/theme/copy-text.ts'
import { formatMegapixels, type ImageToolConfig } from './image-tool-config.ts'

/** A photo from the phone, in a format that can be shown and sent. */
export interface PickedImage {
  readonly file: File
  /** As it is looked at, whichever way the phone was held; nothing where that can't be read. */
  readonly size?: { readonly width: number; readonly height: number }
}

const heicBrands = ['heic', 'heix', 'hevc', 'heim', 'heis', 'mif1', 'msf1', 'heif']

/** What a picture really is: names and what phones say of them are often wrong. */
export function sniffImageMime(bytes: Uint8Array): string | undefined {
  const text = (from: number, to: number) => String.fromCharCode(...bytes.subarray(from, to))
  if (text(0, 3) === '\xff\xd8\xff') return 'image/jpeg'
  if (text(0, 4) === '\x89PNG') return 'image/png'
  if (text(0, 4) === 'RIFF' && text(8, 12) === 'WEBP') return 'image/webp'
  return text(4, 8) === 'ftyp' && heicBrands.includes(text(8, 12)) ? 'image/heic' : undefined
}

/** Makes a chosen photo ready to be sent. `maxBytes` of 0 is no limit. */
export async function preparePickedImage(file: File, maxBytes: number, signal: AbortSignal): Promise<PickedImage> {
  const start = new Uint8Array(await file.slice(0, 12).arrayBuffer())
  const type = sniffImageMime(start) ?? 'image/jpeg'
  const typed = new File([file], file.name, { type })
  const { convertHeic } = type === 'image/heic' ? await import('./heic/convert-heic.ts') : {}
  const readable = (await convertHeic?.(typed, maxBytes, signal)) ?? typed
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
