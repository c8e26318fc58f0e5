import { drawWords } from './draw-words.mjs'
import { linesOf, stepsOf } from './part-words.mjs'

/** Of a picture: the rest is air around the words. */
const [most, highestLine] = [{ width: 0.84, height: 0.6 }, 0.22]

/** Gives a function that has a text written over a film, line by line as one reads; in steps, if there is time for them. */
export async function movingWords(text, { width, height }, seconds) {
  const steps = await Promise.all(
    stepsOf(text, Math.floor(seconds / 3)).map(async (step) => {
      const lines = linesOf(step, width / height)
      const drawn = await drawWords(lines.join('\n'), {
        weight: 'Bold',
        width: Math.round(width * most.width),
        height: Math.round(height * Math.min(most.height, highestLine * lines.length)),
        wrap: 'none',
      })
      return { ...drawn, lines: lines.length, isFromRight: /^\P{L}*\p{Script=Arabic}/u.test(step) }
    }),
  )
  return (frame, part) => {
    const place = part * steps.length
    const step = Math.min(steps.length - 1, Math.floor(place))
    write(frame, steps[step], place - step, step === steps.length - 1)
  }
}

/** From its first letter to the last in the first half of its time; makes room for the next step in the end. */
function write(frame, { data: ink, info: { width, height }, lines, isFromRight }, done, isLast) {
  const softness = 0.3
  const written = Math.min(1, done * 2) * (lines + softness)
  const opacity = isLast ? 1 : Math.min(1, (1 - done) * 10)
  const [left, top] = [(frame.info.width - width) >> 1, (frame.info.height - height) >> 1]
  for (let y = 0; y < height; y++) {
    const line = Math.floor((y / height) * lines)
    for (let x = 0; x < width; x++) {
      const letter = ink[(y * width + x) * 4 + 3]
      const place = line + (isFromRight ? width - x : x) / width
      if (letter === 0 || place >= written) continue
      const shine = (letter / 255) * opacity * Math.min(1, (written - place) / softness)
      const at = ((top + y) * frame.info.width + left + x) * 4
      for (let color = 0; color < 3; color++) frame.data[at + color] += (255 - frame.data[at + color]) * shine
    }
  }
}
