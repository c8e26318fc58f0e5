/** Light and cover of every pixel, four numbers each, rows counted from the foot. */
export type Exposure = Float32Array

/** The body over its soft shadow, as a picture with a transparent ground. */
export function develop(body: Exposure, shadow: Exposure, width: number, height: number): HTMLCanvasElement {
  const lit = canvasOf(width, height, (from, pixel) => {
    const cover = Math.min(1, body[from + 3]!)
    for (let c = 0; c < 3; c++) pixel[c] = cover > 0 ? 255 * toned(body[from + c]! / cover) : 0
    pixel[3] = 255 * cover
  })
  const shade = canvasOf(width, height, (from, pixel) => {
    const [x, y] = [((from / 4) % width) / width, Math.floor(from / 4 / width) / height]
    pixel.set([2, 28, 20, 255 * 0.5 * Math.min(1, shadow[from + 3]!) * edgeFade(x, 0.3) * edgeFade(y, 0.12)])
  })
  const canvas = canvasOf(width, height)
  const context = canvas.getContext('2d')!
  context.filter = `blur(${height / 70}px)`
  context.drawImage(shade, 0, 0)
  context.filter = 'none'
  context.drawImage(lit, 0, 0)
  return canvas
}

function canvasOf(
  width: number,
  height: number,
  paint?: (from: number, pixel: Uint8ClampedArray) => void,
): HTMLCanvasElement {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  if (!paint) return canvas
  const image = new ImageData(width, height)
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const to = (y * width + x) * 4
      paint(((height - 1 - y) * width + x) * 4, image.data.subarray(to, to + 4))
    }
  }
  canvas.getContext('2d')!.putImageData(image, 0, 0)
  return canvas
}

/** No shadow may be cut off by the border of the picture, nor end in a corner. */
function edgeFade(place: number, width: number): number {
  const near = Math.min(1, Math.min(place, 1 - place) / width)
  return near * near * (3 - 2 * near)
}

/** Keeps colours as they are up to a bright tone, rolls the lights off softly, and answers as sRGB. */
function toned(light: number): number {
  const knee = 0.72
  const soft = light <= knee ? light : knee + (1 - knee) * (1 - Math.exp(-(light - knee) / (1 - knee)))
  return soft <= 0.0031308 ? soft * 12.92 : 1.055 * soft ** (1 / 2.4) - 0.055
}
