/** Lays a photo's face over one of a clip's picture: fitted by eyes, nose and mouth, in its colours, soft at the edge. */
export function layFace({ data, info: { width, height, channels } }, target, { photo, face }) {
  const [toX, toY] = fit(target.points.slice(0, 4), face.points.slice(0, 4))
  const [right, left, , mouth] = target.points
  const eyes = [(right[0] + left[0]) / 2, (right[1] + left[1]) / 2]
  const length = Math.max(1, Math.hypot(mouth[0] - eyes[0], mouth[1] - eyes[1]))
  const down = [(mouth[0] - eyes[0]) / length, (mouth[1] - eyes[1]) / length]
  const middle = [eyes[0] + down[0] * length * 0.45, eyes[1] + down[1] * length * 0.45]
  const halfWidth = Math.max(length * 1.05, Math.hypot(right[0] - left[0], right[1] - left[1]) * 0.95)
  const halfHeight = length * 1.35
  const reach = Math.max(halfWidth, halfHeight)

  const colorAt = (x, y, color) => {
    const photoX = Math.min(photo.info.width - 1, Math.max(0, Math.round(toX[0] * x + toX[1] * y + toX[2])))
    const photoY = Math.min(photo.info.height - 1, Math.max(0, Math.round(toY[0] * x + toY[1] * y + toY[2])))
    return photo.data[(photoY * photo.info.width + photoX) * photo.info.channels + color]
  }
  const eachPixel = (step, paint) => {
    for (let y = Math.max(0, Math.floor(middle[1] - reach)); y < Math.min(height, middle[1] + reach); y += step) {
      for (let x = Math.max(0, Math.floor(middle[0] - reach)); x < Math.min(width, middle[0] + reach); x += step) {
        const [dx, dy] = [x - middle[0], y - middle[1]]
        const across = (dx * down[1] - dy * down[0]) / halfWidth
        const along = (dx * down[0] + dy * down[1]) / halfHeight
        const distance = Math.hypot(across, along)
        if (distance < 1) paint(x, y, distance)
      }
    }
  }
  const [there, here] = [
    [0, 0, 0],
    [1, 1, 1],
  ]
  eachPixel(3, (x, y) => {
    for (let color = 0; color < 3; color++) {
      there[color] += data[(y * width + x) * channels + color]
      here[color] += colorAt(x, y, color)
    }
  })
  eachPixel(1, (x, y, distance) => {
    const edge = Math.min(1, (1 - distance) / 0.3)
    const opacity = edge * edge * (3 - 2 * edge)
    for (let color = 0; color < 3; color++) {
      const at = (y * width + x) * channels + color
      const laid = Math.min(255, (colorAt(x, y, color) * there[color]) / here[color])
      data[at] = data[at] * (1 - opacity) + laid * opacity
    }
  })
}

/** Least squares: factors for x, for y and a constant, once for each coordinate. */
function fit(from, to) {
  return [0, 1].map((axis) => {
    const rows = [0, 1, 2].map((index) => {
      const part = (point) => [...point, 1][index]
      const sum = (value) => from.reduce((all, point, at) => all + part(point) * value(point, at), 0)
      return [sum((point) => point[0]), sum((point) => point[1]), sum(() => 1), sum((_, at) => to[at][axis])]
    })
    for (let index = 0; index < 3; index++) {
      const row = rows[index].map((value) => value / rows[index][index])
      rows[index] = row
      for (let other = 0; other < 3; other++) {
        if (other !== index) rows[other] = rows[other].map((value, at) => value - rows[other][index] * row[at])
      }
    }
    return rows.map((row) => row[3])
  })
}
