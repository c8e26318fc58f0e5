/*
 * Puts three drawing functions on the window, so that a script outside the page can call them and
 * get plain strings back. Modelled pictures are loaded by name and rendered in passes, flat ones
 * are painted from their SVG text, and both leave through the same packing step. Floating videos
 * are handed straight to their own module.
 */
import type { DrawnPicture } from './drawn/drawn-picture.ts'
import { drawFloating, type FloatingOrder } from './floating-video.ts'
import { type Picture, takePicture } from './studio.ts'

export interface ArtOrder {
  /** The file in `pictures/`. */
  name: string
  height: number
  /** More passes make softer light. */
  passes: number
  type: 'image/webp' | 'image/png'
}

const pictures = import.meta.glob<Record<string, () => Picture>>('./pictures/*.ts')

declare global {
  interface Window {
    /** Called by the render script; all answer with the picture or video as a data address. */
    renderArt(order: ArtOrder): Promise<string>
    drawFlat(picture: DrawnPicture): Promise<string>
    drawFloating(order: FloatingOrder): Promise<string>
  }
}

window.renderArt = async ({ name, height, passes, type }) => {
  const load = pictures[`./pictures/${name}.ts`]
  if (!load) throw new Error(`No picture is called ${name}.`)
  // The first export of the module is taken as the maker, so a picture file should export just
  // that one function.
  const [make] = Object.values(await load())
  return packed(await takePicture(make!(), height, passes), type)
}

window.drawFlat = async ({ file, svg, width, height }) => {
  const image = new Image()
  image.src = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }))
  await image.decode()
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  canvas.getContext('2d')!.drawImage(image, 0, 0, width, height)
  return packed(canvas, file.endsWith('.png') ? 'image/png' : 'image/webp')
}

window.drawFloating = drawFloating

function packed(canvas: HTMLCanvasElement, type: ArtOrder['type']): string {
  if (type === 'image/png') dropLastBits(canvas)
  // The quality counts for WebP only; PNG ignores it.
  return canvas.toDataURL(type, 0.84)
}

/** Nobody sees them, and they make a PNG a third larger. */
function dropLastBits(canvas: HTMLCanvasElement): void {
  const context = canvas.getContext('2d')!
  const image = context.getImageData(0, 0, canvas.width, canvas.height)
  // Alpha moves in steps of 5 because 255 is a multiple of 5, so opaque stays opaque. A colour of
  // 255 rounds to 256, which the clamped array stores as 255.
  image.data.forEach((value, i) => {
    image.data[i] = i % 4 === 3 ? Math.round(value / 5) * 5 : Math.round(value / 4) * 4
  })
  context.putImageData(image, 0, 0)
}
