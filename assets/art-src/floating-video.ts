/*
 * Paints every frame on one canvas in the browser, encodes it as VP9 and packs the chunks into a
 * WebM. Both pictures must be decoded before the first frame is painted.
 */
import { webm } from './webm.ts'

export interface FloatingOrder {
  /** Data addresses of the picture behind and of what floats over it. */
  ground: string
  art: string
  place: { x: number; y: number; size: number }
  width: number
  height: number
  seconds: number
}

const framesPerSecond = 30

/** A short video without sound, in which something floats up and down once. Gives a WebM as a data address. */
export async function drawFloating({ ground, art, place, width, height, seconds }: FloatingOrder): Promise<string> {
  const [back, front] = await Promise.all([ground, art].map(openImage))
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  const frames: EncodedVideoChunk[] = []
  const encoder = new VideoEncoder({
    output: (frame) => frames.push(frame),
    error: (error) => console.error(error),
  })
  encoder.configure({ codec: 'vp09.00.31.08', width, height, bitrate: 400_000, framerate: framesPerSecond })
  const count = seconds * framesPerSecond
  for (let index = 0; index < count; index++) {
    // One full sine over the clip, so the frame after the last would equal the first and the video
    // loops without a jump. At the crest the art is 26 higher and, for size 540, grows to 550.8.
    const wave = Math.sin((2 * Math.PI * index) / count)
    const size = place.size * (1 + 0.02 * wave)
    context.drawImage(back!, 0, 0, width, height)
    context.drawImage(front!, place.x - (size - place.size) / 2, place.y - 26 * wave, size, size)
    // Timestamps are in microseconds, so frame 30 is at 1,000,000.
    const frame = new VideoFrame(canvas, { timestamp: (index * 1_000_000) / framesPerSecond })
    encoder.encode(frame, { keyFrame: index === 0 })
    frame.close()
  }
  // Chunks arrive through the output callback; before the flush ends, some may still be missing
  // from frames.
  await encoder.flush()
  return dataAddress(webm(frames, { width, height, milliseconds: seconds * 1000 }))
}

async function openImage(address: string): Promise<HTMLImageElement> {
  const image = Object.assign(new Image(), { src: address })
  await image.decode()
  return image
}

function dataAddress(content: Blob): Promise<string> {
  return new Promise((resolve) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.readAsDataURL(content)
  })
}
