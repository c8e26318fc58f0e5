import { loadCode } from '#platform/restart.ts'

const heicBrands = ['heic', 'heix', 'hevc', 'heim', 'heis', 'mif1', 'msf1', 'heif']

/** What a picture really is: names and what phones say of them are often wrong. */
export function sniffImageMime(bytes: Uint8Array): string | undefined {
  const text = (from: number, to: number) => String.fromCharCode(...bytes.subarray(from, to))
  if (text(0, 3) === '\xff\xd8\xff') return 'image/jpeg'
  if (text(0, 4) === '\x89PNG') return 'image/png'
  if (text(0, 4) === 'RIFF' && text(8, 12) === 'WEBP') return 'image/webp'
  return text(4, 8) === 'ftyp' && heicBrands.includes(text(8, 12)) ? 'image/heic' : undefined
}

/**
 * A photo as browsers and servers can read it, with its true type: phones keep theirs in a format that few know.
 * `maxBytes` is what one without any loss may take, 0 no limit; left out, a small one is wanted.
 */
export async function readablePhoto(file: File, maxBytes?: number, signal?: AbortSignal): Promise<File> {
  const start = new Uint8Array(await file.slice(0, 12).arrayBuffer())
  const type = sniffImageMime(start) ?? 'image/jpeg'
  const typed = new File([file], file.name, { type })
  if (type !== 'image/heic') return typed
  const { convertHeic } = await loadCode(() => import('./convert-heic.ts'))
  return (await convertHeic({ file: typed, maxBytes }, signal)) ?? typed
}
