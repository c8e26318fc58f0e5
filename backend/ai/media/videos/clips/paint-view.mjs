/**
 * Paints the part of a layer that the camera sees, smoothly between its pixels. `view` is where the middle of the
 * layer's picture lies and how much of it shows: `{ x, y, zoom }`, all from 0 to 1 but the zoom, from 1 up.
 */
export function paintView({ data, info }, layer, { x, y, zoom }) {
  const { data: colors, info: from } = layer
  const scale = Math.min(from.width / info.width, from.height / info.height) / zoom
  const left = (from.width - info.width * scale) * x
  const top = (from.height - info.height * scale) * y
  const columns = Float32Array.from({ length: info.width }, (_, column) =>
    Math.min(from.width - 1.01, left + column * scale),
  )
  for (let row = 0; row < info.height; row++) {
    const sourceY = Math.min(from.height - 1.01, top + row * scale)
    const above = Math.floor(sourceY) * from.width * 4
    const partY = sourceY % 1
    for (let column = 0; column < info.width; column++) {
      const sourceX = columns[column]
      const partX = sourceX % 1
      const a = above + Math.floor(sourceX) * 4
      const b = a + from.width * 4
      const [topLeft, topRight] = [(1 - partX) * (1 - partY), partX * (1 - partY)]
      const [bottomLeft, bottomRight] = [(1 - partX) * partY, partX * partY]
      const opacity = (colors[a + 3] / 255) * (layer.opacity ?? 1)
      if (opacity === 0) continue
      const to = (row * info.width + column) * 4
      for (let color = 0; color < 3; color++) {
        const mixed =
          colors[a + color] * topLeft +
          colors[a + 4 + color] * topRight +
          colors[b + color] * bottomLeft +
          colors[b + 4 + color] * bottomRight
        data[to + color] += (mixed - data[to + color]) * opacity
      }
    }
  }
}

/** How much larger than the clip a layer must be for a camera that comes so near. */
export const reserveFor = (motion) => (motion in moves ? (motion === 'static' ? 1 : 1.3) : own)

const own = 1.12

const moves = {
  zoom_in: (part) => ({ x: 0.5, y: 0.5, zoom: 1.02 + part * 0.28 }),
  zoom_out: (part) => ({ x: 0.5, y: 0.5, zoom: 1.3 - part * 0.28 }),
  pan_left: (part) => ({ x: 1 - part, y: 0.5, zoom: 1.25 }),
  pan_right: (part) => ({ x: part, y: 0.5, zoom: 1.25 }),
  tilt_up: (part) => ({ x: 0.5, y: 1 - part, zoom: 1.25 }),
  static: () => ({ x: 0.5, y: 0.5, zoom: 1 }),
}

/** Where the camera looks when so much of the time has passed. Its own choice is to come a little nearer. */
export const cameraView = (motion, part) => {
  const done = part * part * (3 - 2 * part)
  return moves[motion]?.(done) ?? { x: 0.5, y: 0.5, zoom: 1 + done * (own - 1) }
}
