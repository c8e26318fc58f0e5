import { drawWords } from './draw-words.mjs'

/** Gives a function that says on a picture where it comes from: nobody may take it for real. */
export async function marker({ width, height }) {
  const size = Math.max(11, Math.round(Math.min(width, height) / 22))
  const words = await drawWords('نمونهٔ سرور محلی', { weight: 'Medium', size, dpi: 72 })
  const edge = Math.round(size * 0.6)
  return (picture) => {
    const [boxWidth, boxHeight] = [words.info.width + edge * 2, words.info.height + edge]
    for (let y = 0; y < boxHeight; y++) {
      for (let x = 0; x < boxWidth; x++) {
        const [column, row] = [x - edge, y - (edge >> 1)]
        const isWord = column >= 0 && row >= 0 && column < words.info.width && row < words.info.height
        const opacity = isWord ? words.data[(row * words.info.width + column) * 4 + 3] / 255 : 0
        const at = ((y + edge) * picture.info.width + x + edge) * 4
        for (let color = 0; color < 3; color++) {
          picture.data[at + color] = picture.data[at + color] * 0.45 * (1 - opacity) + 255 * opacity
        }
      }
    }
    return picture
  }
}
