/**
 * Draws short names as SVG stroke paths, so that a picture needs no font. The text is first
 * reduced to plain capitals, then each way of setting it on one or two lines is measured, and the
 * one that can be scaled up furthest is drawn. Measuring and drawing both read the same alphabet
 * and the same gap, so a change to a letter's width or to the fallback for unknown characters has
 * to hold for both. The result is a group without a stroke colour, which the caller sets on an
 * element around it.
 */
interface Letter {
  /**
   * How far the next letter moves on, before the gap. The pen's thickness is not in it, which is
   * why "I" and "." have 0.
   */
  width: number
  /** Drawn with a pen of width 2.2; capitals are 10 high. */
  path: string
}

const letter = (width: number, path: string): Letter => ({ width, path })

/** Pictures from the network see no fonts, so names are drawn with this alphabet. */
const alphabet = new Map<string, Letter>([
  ['A', letter(8, 'M0 10 4 0 8 10M1.5 6.8H6.5')],
  ['B', letter(6.8, 'M3.8 4.7H0V0H3.6A2.35 2.35 0 0 1 3.6 4.7H4A2.65 2.65 0 0 1 4 10H0V4.7')],
  ['C', letter(8.2, 'M8.2 1.2A5 5 0 1 0 8.2 8.8')],
  ['D', letter(8.2, 'M0 0V10H3.2A5 5 0 0 0 3.2 0Z')],
  ['E', letter(5.8, 'M5.8 0H0V10H5.8M0 5H5')],
  ['F', letter(5.8, 'M5.8 0H0V10M0 5H5')],
  ['G', letter(9.6, 'M8.2 1.2A5 5 0 1 0 9.8 5.4H6')],
  ['H', letter(7.4, 'M0 0V10M7.4 0V10M0 5H7.4')],
  ['I', letter(0, 'M0 0V10')],
  ['J', letter(5, 'M5 0V7A2.9 2.9 0 0 1 0 8.6')],
  ['K', letter(7, 'M0 0V10M6.8 0 0 6.2M2.6 4 7 10')],
  ['L', letter(5.4, 'M0 0V10H5.4')],
  ['M', letter(9.4, 'M0 10V0L4.7 6.6 9.4 0V10')],
  ['N', letter(7.4, 'M0 10V0L7.4 10V0')],
  ['O', letter(10, 'M5 0A5 5 0 1 0 5 10A5 5 0 1 0 5 0Z')],
  ['P', letter(6.8, 'M0 10V0H3.9A2.9 2.9 0 0 1 3.9 5.8H0')],
  ['Q', letter(10, 'M5 0A5 5 0 1 0 5 10A5 5 0 1 0 5 0ZM6.6 6.8 9.8 10.2')],
  ['R', letter(7, 'M0 10V0H3.9A2.9 2.9 0 0 1 3.9 5.8H0M3.8 5.8 7 10')],
  [
    'S',
    letter(7, 'M6.6 1.6C5.9.5 4.8 0 3.5 0C1.6 0 .3 1.1.3 2.6C.3 5.9 7 4 7 7.3C7 9 5.5 10 3.5 10C2 10 .8 9.4 0 8.2'),
  ],
  ['T', letter(7.8, 'M0 0H7.8M3.9 0V10')],
  ['U', letter(7.4, 'M0 0V6.3A3.7 3.7 0 0 0 7.4 6.3V0')],
  ['V', letter(8, 'M0 0 4 10 8 0')],
  ['W', letter(11.6, 'M0 0 2.9 10 5.8 1.4 8.7 10 11.6 0')],
  ['X', letter(7.4, 'M0 0 7.4 10M7.4 0 0 10')],
  ['Y', letter(7.8, 'M0 0 3.9 5.2 7.8 0M3.9 5.2V10')],
  ['Z', letter(6.8, 'M0 0H6.8L0 10H6.8')],
  ['0', letter(7.4, 'M3.7 0C1.3 0 0 2 0 5S1.3 10 3.7 10 7.4 8 7.4 5 6.1 0 3.7 0Z')],
  ['1', letter(2.8, 'M0 2 2.8 0V10')],
  ['2', letter(6.8, 'M.2 2.800C.4 1 1.7 0 3.4 0C5.3 0 6.6 1.2 6.6 2.900C6.6 5.5 0 8 0 10H6.8')],
  ['3', letter(6.8, 'M.4 0H6.400L3.1 4.200C5.3 4.2 6.8 5.3 6.8 7.100C6.8 8.8 5.3 10 3.4 10C2 10 .7 9.4 0 8.3')],
  ['4', letter(7.4, 'M5.4 10V0L0 7H7.4')],
  [
    '5',
    letter(
      6.8,
      'M6.2 0H1L.6 4.600C1.3 4 2.2 3.7 3.2 3.700C5.3 3.7 6.8 5 6.8 6.800C6.8 8.7 5.3 10 3.3 10C2 10 .8 9.5 0 8.4',
    ),
  ],
  ['6', letter(6.6, 'M5.3 0 .9 4.800M3.3 3.600A3.2 3.2 0 1 0 3.3 10A3.2 3.2 0 1 0 3.3 3.600Z')],
  ['7', letter(6.8, 'M0 0H6.800L2.4 10')],
  [
    '8',
    letter(
      6.2,
      'M3.1 0A2.3 2.3 0 1 0 3.1 4.600A2.3 2.3 0 1 0 3.1 0ZM3.1 4.600A2.7 2.7 0 1 0 3.1 10A2.7 2.7 0 1 0 3.1 4.600Z',
    ),
  ],
  ['9', letter(6.6, 'M1.3 10 5.7 5.200M3.3 0A3.2 3.2 0 1 0 3.3 6.400A3.2 3.2 0 1 0 3.3 0Z')],
  [
    '&',
    letter(
      7.4,
      'M7.4 10 2.3 3.700A2.200 2.200 0 1 1 5.700 3.300L1.500 5.400A2.600 2.600 0 1 0 5.300 9.200L7.200 6.400',
    ),
  ],
  ['+', letter(6, 'M0 5H6M3 2V8')],
  ['-', letter(4, 'M0 5H4')],
  ['.', letter(0, 'M0 10H.01')],
  [':', letter(0, 'M0 3H.01M0 9H.01')],
  [' ', letter(2.4, '')],
])

/**
 * Measured between the middles of two strokes. With a pen of 2.2, upright strokes such as those of
 * "HI" stand 1.2 apart to the eye.
 */
const gap = 3.4

interface Place {
  /** The middle of the text. */
  x: number
  /**
   * The middle of the block from top to bottom, whether it has one line or two.
   */
  y: number
  maxWidth: number
  /**
   * Two lines may use all of it for their 26 units; a single line is held to 64 percent of it.
   */
  maxHeight: number
}

/** Latin text in capitals as large as the place allows, on two lines where that makes it larger. */
export function lettering(text: string, { x, y, maxWidth, maxHeight }: Place): string {
  // NFD splits an accented letter into its base and its marks, so dropping the marks turns "é"
  // into "E". Without this step it would miss the alphabet and leave a blank.
  const arranged = arrangements(text.normalize('NFD').replace(/\p{M}/gu, '').toUpperCase()).map((lines) => {
    const widths = lines.map(widthOf)
    // Each line is 10 high with 6 between lines: 10 for one, 26 for two.
    const height = 10 * lines.length + 6 * (lines.length - 1)
    return {
      lines,
      widths,
      height,
      scale: Math.min(maxWidth / Math.max(...widths), maxHeight / height, maxHeight * 0.064),
    }
  })
  // Only a larger scale replaces the best so far, and the single line comes first, so a tie stays
  // on one line. In a place 480 wide and 108 high, one line reaches at most 6.912 and two lines at
  // most 4.154, so breaking pays only once the single line is wider than about 115 units.
  const { lines, widths, height, scale } = arranged.reduce((best, next) => (next.scale > best.scale ? next : best))
  const drawn = lines.map((line, row) => {
    let left = -widths[row]! / 2
    return [...line].map((char) => {
      const { width, path } = alphabet.get(char) ?? alphabet.get(' ')!
      // Rows start 16 apart, around the middle: at -5 for one line, at -13 and 3 for two.
      const placed = `<path transform="translate(${left.toFixed(1)} ${row * 16 - height / 2})" d="${path}"/>`
      left += width + gap
      // A space has an empty path and adds no element, but `left` has already moved on, so its
      // room remains. Characters missing from the alphabet end up the same way.
      return path && placed
    })
  })
  // The scale applies to the pen too, so large letters also get thicker strokes. Moving comes
  // before scaling in the list, which keeps x and y in the caller's units.
  return `<g transform="translate(${x} ${y}) scale(${scale.toFixed(3)})" fill="none" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round">${drawn.flat().join('')}</g>`
}

/**
 * Starting at -gap cancels the gap after the last letter, and 2.2 adds half a pen on either side:
 * "AB" is 8 + 3.4 + 6.8 + 2.2 = 20.4. The fallback 2.4 must equal the width of the space, which is
 * what gets drawn for unknown characters.
 */
const widthOf = (line: string) =>
  [...line].reduce((sum, char) => sum + (alphabet.get(char)?.width ?? 2.4) + gap, -gap) + 2.2

/**
 * The whole text first, then a break after each word but the last: "A B C" gives "A B C", "A / B
 * C" and "A B / C". A single word is never broken, so the list always has an entry.
 */
function arrangements(text: string): string[][] {
  const words = text.split(/\s+/)
  return [[text], ...words.slice(1).map((_, i) => [words.slice(0, i + 1).join(' '), words.slice(i + 1).join(' ')])]
}
