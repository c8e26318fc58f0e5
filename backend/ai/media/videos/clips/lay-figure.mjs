/** Puts a photo's cut-out figure in front of a person in a clip's picture: head over head, and as large. */
export function layFigure({ data, info: { width, height, channels } }, target, { figure, face }) {
  // A little larger, so that nothing of the person shows behind it.
  const scale = headLength(face) / headLength(target) / 1.06
  const [from, to] = [face, target].map(({ points }) => points[2])
  const { data: colors, info } = figure
  const left = Math.max(0, Math.floor(to[0] - from[0] / scale))
  const right = Math.min(width, Math.ceil(to[0] + (info.width - from[0]) / scale))
  const top = Math.max(0, Math.floor(to[1] - from[1] / scale))
  const bottom = Math.min(height, Math.ceil(to[1] + (info.height - from[1]) / scale))
  for (let y = top; y < bottom; y++) {
    const row = Math.round(from[1] + (y - to[1]) * scale)
    if (row < 0 || row >= info.height) continue
    for (let x = left; x < right; x++) {
      const column = Math.round(from[0] + (x - to[0]) * scale)
      if (column < 0 || column >= info.width) continue
      const source = (row * info.width + column) * 4
      const opacity = colors[source + 3] / 255
      if (opacity === 0) continue
      const at = (y * width + x) * channels
      for (let color = 0; color < 3; color++) {
        data[at + color] = data[at + color] * (1 - opacity) + colors[source + color] * opacity
      }
    }
  }
}

/** From between the eyes to the mouth. */
function headLength({ points: [right, left, , mouth] }) {
  return Math.max(1, Math.hypot(mouth[0] - (right[0] + left[0]) / 2, mouth[1] - (right[1] + left[1]) / 2))
}
