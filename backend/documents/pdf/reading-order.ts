/** As a PDF holds it: by its place on paper, not by its turn. */
export interface Letter {
  text: string
  x: number
  y: number
  /** Of its font. */
  size: number
}

export interface Line {
  /** More than one where wide gaps part it, as in tables. */
  cells: string[]
  y: number
  width: number
  size: number
}

const persianLetter = /[\u0620-\u065f\u066e-\u06d3\u06fa-\u06ff\u200c\ufb50-\ufefc]/
const halfSpace = '\u200c'

/** A page's lines as one reads them. */
export function pageLines(letters: readonly Letter[]): Line[] {
  const persian = letters.filter(({ text }) => persianLetter.test(text)).length
  const isRightToLeft = persian * 2 > letters.filter(({ text }) => /\p{L}/u.test(text)).length
  const advance = usualAdvance(letters)
  return joined(inPieces(letters))
    .map((line) => {
      const places = line.map(({ x }) => x)
      const cells = inCells(onPaper(line, advance), advance).map((cell) => mended(lineText(cell, isRightToLeft)))
      return {
        cells: (isRightToLeft ? cells.reverse() : cells).filter(Boolean),
        y: line[0]!.y,
        width: Math.max(...places) - Math.min(...places),
        size: Math.round(line[0]!.size * 10) / 10,
      }
    })
    .filter(({ cells }) => cells.length > 0)
}

function inPieces(letters: readonly Letter[]): Letter[][] {
  const pieces: Letter[][] = [[]]
  for (const letter of letters) {
    if (letter.text === '\n') pieces.push([])
    else if (letter.text !== '\r') pieces.at(-1)!.push(letter)
  }
  return pieces.filter(({ length }) => length > 0)
}

/** A mark above a letter can cut its line in two. */
function joined(pieces: readonly Letter[][]): Letter[][] {
  const lines: Letter[][] = []
  for (const piece of pieces) {
    const last = lines.at(-1)
    if (last && Math.abs(last.at(-1)!.y - piece.at(-1)!.y) < 1 && gapBetween(last, piece) < 12) last.push(...piece)
    else lines.push([...piece])
  }
  return lines
}

function gapBetween(...pieces: readonly Letter[][]): number {
  const places = pieces.map((piece) => piece.map(({ x }) => x))
  return Math.max(...places.map((xs) => Math.min(...xs))) - Math.min(...places.map((xs) => Math.max(...xs)))
}

/** From one letter to the next, for each point of the font's size: programs may scale their fonts afterwards. */
function usualAdvance(letters: readonly Letter[]): number {
  const advances = letters.slice(1).flatMap(({ x, y, size }, index) => {
    const last = letters[index]!
    return last.y === y && last.x !== x ? [Math.abs(x - last.x) / size] : []
  })
  return advances.sort((a, b) => a - b)[Math.floor(advances.length / 2)] ?? 0
}

function inCells(letters: readonly Letter[], advance: number): Letter[][] {
  const cells: Letter[][] = [[]]
  let last: Letter | undefined
  for (const letter of letters) {
    if (letter.text.trim() && letter.text !== halfSpace) {
      // What is listed stands apart from its mark.
      if (last && isFar(letter, last.x, advance) && !isMark(letter) && !isMark(last)) cells.push([])
      last = letter
    }
    cells.at(-1)!.push(letter)
  }
  return cells
}

const isMark = ({ text }: Letter) => /[•▪◦●.)]/.test(text)

function lineText(letters: readonly Letter[], isRightToLeft: boolean): string {
  // R: Persian letters, L: Latin ones, D: digits, s: what joins digits to one number, e: what ends a word or number.
  const kinds = letters.map(({ text }) => kindOf(text)).join('')
  const fromRight = isRightToLeft && (kinds.includes('R') || !kinds.includes('L'))
  const pattern = fromRight ? /(?:L[^R]*[LD]|L|D(?:s?D)*)e*|./g : /R[^L]*R|./g
  let at = 0
  const parts = (kinds.match(pattern) ?? []).map((part) => {
    const texts = letters.slice(at, at + part.length).map(({ text }) => text)
    at += part.length
    return (fromRight || !part.startsWith('R') ? texts : texts.reverse()).join('')
  })
  return (fromRight ? parts.reverse() : parts).join('')
}

const digits = '[\\d۰-۹]'
/** A mobile number in parts, which some programs write from left to right within Persian lines. */
const backwards = new RegExp(
  `(?<!${digits}[ -]?)(?![0۰+])(?:${digits}{2,4}[ -]){2,3}(?:[0۰][9۹]${digits}{2}|[9۹]${digits}{2}[ -][9۹][8۸]\\+)(?![ -]?${digits})`,
  'g',
)

/** What programs write apart from each other: brackets are mirrored or not, marks stand before or behind their letter. */
function mended(text: string): string {
  const inRightOrder = text
    .replace(/[\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '')
    .replace(/(?<!\p{L})\u200c|\u200c(?!\p{L})/gu, '')
    .replace(/[\s\ufffe]+/g, ' ')
    .trim()
    .replace(/\u0654ه/g, 'ه\u0654')
    .replace(/(?<=\p{Script=Arabic})(?=\p{Script=Latin})/gu, ' ')
    .replace(/(?<!\p{L})(ن?)م\u200cی(?=\p{L})/gu, '$1می\u200c')
    .replace(backwards, (number) =>
      number
        .split(/(?=[ -])|(?<=[ -])/)
        .reverse()
        .join(''),
    )
    .replace(/(?<![\d۰-۹])([9۹][8۸])\+(?= ?[9۹])/g, '+$1')
  return ['()', '[]', '«»'].reduce((all, [open, close]) => {
    let isInside = false
    return all.replace(new RegExp(`[\\${open}\\${close}]`, 'g'), () => ((isInside = !isInside) ? open! : close!))
  }, inRightOrder)
}

/** From left to right. */
function onPaper(line: readonly Letter[], advance: number): Letter[] {
  const letters: Letter[] = []
  const persian = line.filter(({ text }) => text !== halfSpace && persianLetter.test(text))
  const isAt = (x: number) => (other: Letter) => Math.abs(other.x - x) < 0.05
  for (const letter of line) {
    const { text, x } = letter
    const isLetter = text !== halfSpace && persianLetter.test(text)
    const same = isLetter && letters.find((other) => persianLetter.test(other.text) && isAt(x)(other))
    // A line that was squeezed to fit pulls its half-spaces a little over their letters.
    const reach = Math.max(letter.size * 0.04, 0.05)
    const beneath = text === ' ' ? persian.find((other) => Math.abs(other.x - x) < reach) : undefined
    // One glyph for two letters gives them the wrong way round.
    if (same) same.text = text + same.text
    // Without a width of its own: a half-space, which stands behind the letter at its place, or a wide gap.
    else if (text === halfSpace || (beneath && !isBeforeGap(beneath, line, advance)))
      letters.push({ ...letter, text: halfSpace, x: (beneath?.x ?? x) - 0.06 })
    else if (!beneath) letters.push({ ...letter })
  }
  return letters.sort((a, b) => a.x - b.x)
}

const isBeforeGap = (letter: Letter, line: readonly Letter[], advance: number) =>
  isFar(letter, Math.min(...line.map(({ x }) => x).filter((x) => x > letter.x + 0.05)), advance)

/** Letters are seldom wider than twice the usual. */
const isFar = ({ x, size }: Letter, other: number, advance: number) => Math.abs(other - x) > size * advance * 4.2

function kindOf(text: string): string {
  if (persianLetter.test(text)) return 'R'
  if (/\p{L}/u.test(text)) return 'L'
  if (/\p{N}/u.test(text)) return 'D'
  if (/[+#%٪]/.test(text)) return 'e'
  return /[./:,٫٬]/.test(text) ? 's' : 'n'
}
