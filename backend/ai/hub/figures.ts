import { latinDigits } from '#backend/core/digits.ts'
import { inDigits } from '#backend/core/number-words.ts'

/** How many of them one is: 1000 for «هزار». */
export const scales = new Map([
  ['هزار', 1e3],
  ['میلیون', 1e6],
  ['میلیارد', 1e9],
  ['تریلیون', 1e12],
  ['thousand', 1e3],
  ['million', 1e6],
  ['billion', 1e9],
  ['trillion', 1e12],
  ['k', 1e3],
])
export const scaleNames = [...scales.keys()].join('|')

interface Figure {
  /** As it stands there, in Latin digits. */
  text: string
  worth: bigint
  /** It says itself what it counts: «۳ میلیون». */
  isScaled: boolean
  /** What else it may be worth: «۳ تومن», or 3 in «۳ تا ۵ میلیون» and below «به میلیون تومان». */
  mayBe: readonly bigint[]
}

/** «۸۵ هزارتا», «۲۰۰ هزارتومن» and «رهن ۲۰۰ میلیونی» are often typed like that. */
const wordEnd = '(?!(?!تا|توم|ریال|ی(?!\\p{L}))\\p{L})'

/** Figures are counted in these parts, so that no sum is off by a rounding. */
const decimals = 9
const thousand = 10n ** BigInt(decimals + 3)

const figure = new RegExp(
  `(\\d+)(?:(?<![./٫]\\d+)[./٫](\\d+)(?![./٫]?\\d))?((?:[\\s\\u200c]*(?:${scaleNames})${wordEnd})*)`,
  'giu',
)

/** All figures of a text by what they are worth: «۱ میلیون و ۲۰۰ هزار» is «۱٬۲۰۰ هزار» and "1.2 million". */
export function figuresIn(text: string): Figure[] {
  const plain = latinDigits(text)
    .replace(/(?<=\d)[,٬](?=\d{3}(?!\d))/g, '')
    // «۱/۲۰۰/۰۰۰ تومان» is no date.
    .replace(/(?<![\d./])\d{1,3}(?:(?:\/\d{3}){2,}|(?:\.\d{3}){2,})(?![./]?\d)/g, (groups) => groups.replace(/\D/g, ''))
    // «۰۲۱ ۲۲۲۲ ۳۳۳۳» is one number.
    .replace(/(?<!\d)0\d{1,3}(?:[ -]\d{2,4}){2,3}(?!\d)/g, (phone) => phone.replace(/\D/g, ''))
    .replace(/(?<![./٫]\d*)(\d+)\s+و\s+نیم(?!\p{L})/gu, '$1.5')
    // «ساعت ۸:۰۰» is «ساعت ۸».
    .replace(/(?<=\d):00(?![:\d])/g, '')
  /** What is less than its `room` still belongs to it. */
  const found: (Figure & { room: bigint })[] = []
  let end = 0
  for (const { 0: said, 1: whole = '', 2: fraction = '', 3: words = '', index } of plain.matchAll(figure)) {
    const unit = words
      .toLowerCase()
      .split(/[\s\u200c]+/)
      .reduce((all, name) => all * BigInt(scales.get(name) ?? 1), 1n)
    // «۰۹۱۲» is a code, and something else than 912.
    const digits = /^0\d{3}/.test(whole) ? `-1${whole}` : whole
    const worth = BigInt(digits + fraction.slice(0, decimals).padEnd(decimals, '0')) * unit
    const last = found.at(-1)
    const goesOn = /^ +(?:(?:و|and) +)?$/.test(plain.slice(end, index))
    const isScaled = unit > 1n
    const room = isScaled && !fraction ? unit * 10n ** BigInt(decimals) : 0n
    if (last && goesOn && worth > 0n && worth < last.room) {
      // «۴ میلیون و ۲۰۰» is short for «۴ میلیون و ۲۰۰ هزار».
      const mayBe = isScaled || worth >= thousand ? [] : [last.worth + (worth * last.room) / thousand]
      const text = last.text + plain.slice(end, index) + said
      Object.assign(last, { text, worth: last.worth + worth, mayBe, room })
    } else {
      // Both figures of «۲ و ۸۰۰» may stand for 2.8 million.
      const isPair = last && goesOn && !last.isScaled && !isScaled && whole.length === 3
      const mayBe = isPair ? [(last.worth * 1_000n + worth) * 1_000n] : []
      if (last) last.mayBe = [...last.mayBe, ...mayBe]
      const isShortPrice = !isScaled && /^[\s\u200c]*(?:تومن|tomans?\b)/i.test(plain.slice(index + said.length))
      const prices = isShortPrice ? [worth * 1_000n, worth * 1_000_000n] : []
      found.push({ text: said, worth, isScaled, mayBe: [...mayBe, ...prices], room })
    }
    end = index + said.length
  }
  const named = [...scales].filter(([name]) => new RegExp(`(?<!\\p{L})${name}${wordEnd}`, 'iu').test(plain))
  return found.map(({ room, ...figure }) => ({
    ...figure,
    mayBe: [...figure.mayBe, ...(figure.isScaled ? [] : named.map(([, scale]) => figure.worth * BigInt(scale)))],
  }))
}

/** Whether a figure can be the given one. Each text may name its thousands elsewhere, such as above a table. */
export const isSameFigure = (figure: Figure, given: Figure): boolean =>
  figure.worth === given.worth || figure.mayBe.includes(given.worth) || given.mayBe.includes(figure.worth)

/** The figures of a text that nobody has given, in digits or in words. */
export function newFigures(text: string, given: string): Figure[] {
  const known = figuresIn(inDigits(given))
  return figuresIn(text).filter((figure) => !known.some((other) => isSameFigure(figure, other)))
}
