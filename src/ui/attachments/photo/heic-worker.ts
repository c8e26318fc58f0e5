/*
 * Decodes a HEIC photo off the main thread and answers with a PNG or JPEG. Each message is one
 * job: `draw` puts the pixels on a canvas, `convert` encodes it, and a single message goes back.
 */
import openDecoder from 'libheif-js/libheif-wasm/libheif-bundle.mjs'
import type { HeicJob } from './convert-heic.ts'

self.onmessage = async ({ data }: MessageEvent<HeicJob>) => {
  // A failure is answered with undefined, since `convertHeic` waits for a reply.
  self.postMessage(await convert(data).catch(() => undefined))
}

/** A PNG loses nothing, but is several times as large. */
async function convert({ file, maxBytes }: HeicJob): Promise<Blob> {
  const picture = await draw(file)
  if (maxBytes !== undefined) {
    const lossless = await picture.convertToBlob({ type: 'image/png' })
    // With a limit of 0 any PNG will do; one above a positive limit gives way to the JPEG below.
    if (maxBytes <= 0 || lossless.size <= maxBytes) return lossless
  }
  return picture.convertToBlob({ type: 'image/jpeg', quality: 0.92 })
}

async function draw(file: File): Promise<OffscreenCanvas> {
  // Only the first picture of the file is used, even if it holds several.
  const [photo] = new (openDecoder().HeifDecoder)().decode(await file.arrayBuffer())
  if (!photo) throw new Error('The file holds no photo')
  const [width, height] = [photo.get_width(), photo.get_height()]
  const pixels = new ImageData(width, height)
  // Decoding reports through a callback, with null for a failure; the canvas must wait until the
  // pixels are filled.
  await new Promise<void>((resolve, reject) =>
    photo.display(pixels, (shown) => (shown ? resolve() : reject(new Error('The photo is broken')))),
  )
  const canvas = new OffscreenCanvas(width, height)
  canvas.getContext('2d')!.putImageData(pixels, 0, 0)
  return canvas
}
