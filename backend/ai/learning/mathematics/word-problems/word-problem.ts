export type Found = Record<string, string | undefined>

/** A request that schoolbooks have a formula for. */
export interface WordProblem {
  wordings: string[]
  /** Nothing where it isn't such a request after all. */
  formula: (found: Found) => string | undefined
  /** Why it is calculated like this. */
  reason?: string | ((found: Found) => string)
  /** What the result is measured in, where that isn't the amounts' own unit. */
  unit?: string | ((found: Found) => string | undefined)
}

const plainNumber = String.raw`(?<![\d.])\d+(?:\.\d+|\/\d+)?(?!\d|[./]\d)`
export const number = (name: string) => `(?<${name}>${plainNumber})`
export const unitOf = ({ unit, lastUnit }: Found): string | undefined => (unit || lastUnit)?.replace('تومن', 'تومان')

/** These may change what is asked; any other word only names somebody or something. */
const meaningful =
  'بدون|غیر|نه|هر|همه|کل|بقیه|باقی|دیگر|بیشتر|کمتر|برابر|نصف|درصد|تخفیف|مالیات|سود|ضرر|چند|چقدر?|ساعت|روز|دقیقه|نفر|فقط|حداقل|حداکثر|یا'
const measured = 'کیلو|کیلوگرم|گرم|متر|لیتر|تا|عدد|دانه|دونه|بسته|نفر|تومان|تومن|ریال|سال|ماه|هفته|روز|ساعت|دقیقه|درصد'
/** «یک کتاب» names a thing, «یک کیلو» is an amount. */
const naming = String.raw`(?:1(?= (?!(?:${measured})(?!\p{L}))\p{L}{2})|(?!(?:${meaningful})(?!\p{L}))\p{L}{2,})`
/** Before the first word of a request there is nothing to pass over. */
const gap = String.raw`(?:[،,.؛:?]* |(?<![\p{L}\d]))`

/** What stands between brackets or signs of this kind counts as one piece. */
function piecesOf(text: string, separator: ' ' | '|'): string[] {
  const pieces = ['']
  let depth = 0
  for (const sign of text) {
    if (/[([]/.test(sign)) depth += 1
    if (/[)\]]/.test(sign)) depth -= 1
    if (sign === separator && depth === 0) pieces.push('')
    else pieces[pieces.length - 1] += sign
  }
  return pieces
}

const oneOf = (text: string) =>
  `(?:${piecesOf(text, '|')
    .map((one) => sequence(one))
    .join('|')})`

/** A piece with the groups in it: "(کیلو|متر)", "مثلثی?", "زاویه‌(ش|اش)?". */
function whole(piece: string): string {
  const open = piece.indexOf('(')
  if (open < 0) return piece
  let close = open
  for (let depth = 0; close < piece.length; close += 1) {
    if (piece[close] === '(') depth += 1
    if (piece[close] === ')' && --depth === 0) break
  }
  const [, kind = '', inside = ''] = /^(\?(?:<\w+>|<?[=!]|:))?(.*)$/s.exec(piece.slice(open + 1, close))!
  const group = kind && kind !== '?:' ? `(${kind}${oneOf(inside)})` : oneOf(inside)
  const [before, after] = [piece.slice(0, open), piece.slice(close + 1)]
  // The space before an ending is part of it.
  if (before.endsWith('\u200c') && after.startsWith('?'))
    return `${before.slice(0, -1)}(?: ?${group})?${whole(after.slice(1))}`
  return `${before}${group}${whole(after)}`
}

function sequence(text: string, isWithin = true): string {
  const pieces = piecesOf(text, ' ').filter(Boolean)
  const first = pieces.findIndex((piece) => piece !== '~' && !piece.startsWith('['))
  return pieces
    .map((piece, index) => {
      // Endings stand right behind their word.
      const space = isWithin && index <= first ? '(?:[،,.؛:?]* )?' : gap
      // At the end it takes all that is left.
      if (piece === '~') return `(?:${gap}${naming}){0,${index === 0 ? 5 : 3}}${index < pieces.length - 1 ? '?' : ''}`
      return piece.startsWith('[') ? `(?:${space}${oneOf(piece.slice(1, -1))})?` : `${space}${whole(piece)}`
    })
    .join('')
}

/**
 * A request as people say it: "{a}" is a number, "{a$}" an amount of money, "[…]" may be missing, "(…|…)" is one of several,
 * "~" some words that only name somebody or something. A half-space may be typed as a space or left out.
 */
export function worded(text: string): string {
  const units = ['unit', 'lastUnit']
  return sequence(text, false)
    .replaceAll('\u200c', ' ?')
    .replace(/(?<!\\p)\{(\w+)(\$?)\}/g, (written, name: string, money: string) => {
      if (/^\d/.test(name)) return written
      if (!money) return number(name)
      return `${number(name)}(?: ?(?<${units.shift()}>تومان|تومن|ریال|دلار))?ی?`
    })
}
