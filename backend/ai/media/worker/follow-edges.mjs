/**
 * Fits, in the square around each pixel, a linear rule that predicts the rough mask from the
 * picture's three colours, then applies the averaged rules to each pixel's own colour, so that the
 * mask changes where the colours do. `data` holds three interleaved values from 0 to 255 for each
 * pixel, `rough` one value for each, both row by row. The means are taken by `boxMean`, which runs
 * `meanOfLines` along the rows and then along the columns.
 */
const smoothness = 1e-4

/** A guided filter: the rough mask takes over the picture's own edges, hair included. Values are from 0 to 1. */
export function followEdges({ data, info: { width, height } }, rough, radius) {
  const size = width * height
  const colors = [0, 1, 2].map((color) => new Float32Array(size).map((_, i) => data[i * 3 + color] / 255))
  const mean = (values) => boxMean(values, width, height, radius)
  const means = colors.map(mean)
  const roughMean = mean(rough)
  // The mean of the products less the product of the means, over the same square.
  const covariance = (a, b, meanA, meanB) =>
    mean(a.map((value, i) => value * b[i])).map((value, i) => value - meanA[i] * meanB[i])
  const toRough = colors.map((color, c) => covariance(color, rough, means[c], roughMean))
  const pairs = [
    [0, 0],
    [0, 1],
    [0, 2],
    [1, 1],
    [1, 2],
    [2, 2],
  ]
  const [rr, rg, rb, gg, gb, bb] = pairs.map(([a, b]) => covariance(colors[a], colors[b], means[a], means[b]))
  const weights = [0, 1, 2].map(() => new Float32Array(size))
  const rest = new Float32Array(size)
  for (let i = 0; i < size; i++) {
    // How the mask depends on the colours around this pixel: three equations, solved by their determinants.
    const [a, b, c, d, e, f] = [rr[i] + smoothness, rg[i], rb[i], gg[i] + smoothness, gb[i], bb[i] + smoothness]
    // Cofactors of the symmetric matrix a b c, b d e, c e f. In a square of one flat colour only
    // the smoothness on its diagonal keeps `whole` from being zero; the weights are then about 0,
    // and `rest` is the rough mean.
    const [p, q, r] = [d * f - e * e, c * e - b * f, b * e - c * d]
    const [s, t, u] = [a * f - c * c, b * c - a * e, a * d - b * b]
    const whole = a * p + b * q + c * r
    const [x, y, z] = [toRough[0][i], toRough[1][i], toRough[2][i]]
    weights[0][i] = (p * x + q * y + r * z) / whole
    weights[1][i] = (q * x + s * y + t * z) / whole
    weights[2][i] = (r * x + t * y + u * z) / whole
    rest[i] = roughMean[i] - weights.reduce((sum, weight, color) => sum + weight[i] * means[color][i], 0)
  }
  const smooth = weights.map(mean)
  return mean(rest).map((value, i) => {
    const sum = smooth.reduce((all, weight, color) => all + weight[i] * colors[color][i], value)
    return Math.min(1, Math.max(0, sum))
  })
}

/** Of the square around each value. */
export function boxMean(values, width, height, radius) {
  const across = meanOfLines(values, { lines: height, length: width, step: 1, next: width }, radius)
  return meanOfLines(across, { lines: width, length: height, step: width, next: 1 }, radius)
}

/** Each value becomes the mean of those around it on its line, in one pass. */
function meanOfLines(values, { lines, length, step, next }, radius) {
  const result = new Float32Array(values.length)
  for (let line = 0; line < lines; line++) {
    const at = (place) => line * next + place * step
    let sum = 0
    let count = 0
    for (let place = 0; place <= Math.min(radius, length - 1); place++) {
      sum += values[at(place)]
      count++
    }
    // The window slides: one value enters in front, one leaves behind. At the ends it is shorter,
    // and so is `count`: with radius 1 and length 5, place 0 is a mean of two values and place 2
    // of three.
    for (let place = 0; place < length; place++) {
      result[at(place)] = sum / count
      if (place + radius + 1 < length) {
        sum += values[at(place + radius + 1)]
        count++
      }
      if (place - radius >= 0) {
        sum -= values[at(place - radius)]
        count--
      }
    }
  }
  return result
}
