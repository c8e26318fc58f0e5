import { clamp } from '#core/clamp.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { formatIban } from '#ui/format/bank-numbers.ts'
import { normalizeCodeInput, normalizeDigits } from '#ui/format/digits.ts'
import { groupDigits } from '#ui/format/numbers.ts'

/** What stands in a field, and before which character its caret stands. */
interface FieldText {
  readonly text: string
  readonly caret: number
}

/** Rewrites an edit before it is shown, or refuses it with nothing; the field then keeps its text. */
export type InputFormatter = (edited: FieldText, before: string) => FieldText | undefined

/** Rewrites character by character, so that the caret stays after the same ones. */
export function rewriting(change: (text: string) => string): InputFormatter {
  return ({ text, caret }) => ({ text: change(text), caret: change(text.slice(0, caret)).length })
}

/** They come along with what was copied from a page. Nobody sees them, but a code that holds one is another code. */
export const directionMarksFormatter = rewriting(withoutDirectionMarks)

export const digitNormalizingFormatter = rewriting(normalizeDigits)

/** Gift codes and keys. */
export const codeInputFormatter = rewriting(normalizeCodeInput)

/** The name part of a web address. */
export const slugInputFormatter = rewriting((text) =>
  text
    .toLowerCase()
    .replaceAll(' ', '-')
    .replace(/[^a-z0-9-]/g, ''),
)

/** Drops every character that the pattern does not match. */
export function allowOnly(character: RegExp): InputFormatter {
  return rewriting((text) => [...text].filter((sign) => character.test(sign)).join(''))
}

/**
 * Cuts off the end of what was typed or pasted, and tells how much of it. A text that came too long can still be edited,
 * but not grow.
 */
export function limitLength(longest: number, onCut?: (letters: number) => void): InputFormatter {
  return ({ text, caret }, before) => {
    const excess = [...text].length - Math.max(longest, [...before].length)
    if (excess <= 0) return { text, caret }
    onCut?.(excess)
    const head = [...text.slice(0, caret)].slice(0, -excess).join('')
    return { text: head + text.slice(caret), caret: head.length }
  }
}

/**
 * A whole code that is pasted or offered by the keyboard counts alone, without the digits typed before it and without the
 * message around it.
 */
export function wholeCodeFormatter(length: number): InputFormatter {
  const wholeCode = new RegExp(`(?<!\\d)\\d{${length}}(?!\\d)`)
  return (edited, before) => {
    const added = edited.text.startsWith(before) ? edited.text.slice(before.length) : edited.text
    const code = wholeCode.exec(added)?.[0]
    return code ? { text: code, caret: length } : edited
  }
}

/** A pasted price may end in decimals: without its point it would be a hundred times as high. */
const withoutDecimals = (text: string) => text.replace(/[.٫]\d{1,2}$/, '')

/** Whole numbers. */
export const wholeNumberFormatter = rewriting((text) => withoutDecimals(text).replace(/\D/g, ''))

const onlyDigits = (text: string) => normalizeDigits(text).replace(/\D/g, '')

/** Digits in groups, with the caret right after as many digits as before. */
function grouped(digits: string, digitsBeforeCaret: number, group: (digits: string) => string): FieldText {
  const text = group(digits)
  let caret = 0
  for (let seen = 0; seen < digitsBeforeCaret && caret < text.length; caret++) {
    if (/\d/.test(text.charAt(caret))) seen++
  }
  return { text, caret }
}

/** IBANs (a leading "IR" goes) and card numbers. */
export function groupedDigitsFormatter(longest: number, group: (digits: string) => string): InputFormatter {
  return ({ text, caret }) =>
    grouped(onlyDigits(text).slice(0, longest), onlyDigits(text.slice(0, caret)).length, group)
}

export const ibanInputFormatter = groupedDigitsFormatter(24, formatIban)

/** The server counts whole tomans with 64 bits. */
const longestAmount = 18

/** Whole amounts in groups of three. */
export const amountInputFormatter: InputFormatter = ({ text, caret }) => {
  const digitsOf = (part: string) => onlyDigits(withoutDecimals(normalizeDigits(part)))
  const digits = digitsOf(text).replace(/^0+(?=.)/, '')
  if (digits.length > longestAmount) return undefined
  return grouped(digits, digits.length - digitsOf(text.slice(caret)).length, groupDigits)
}

/** A day such as "1405/08/01". Phones' number keyboards have no slash: it comes after the year and the month by itself. */
export const solarDateFormatter: InputFormatter = (edited, before) => {
  const dated = allowOnly(/[\d/]/)(edited, before)!
  const isTypedAtEnd = dated.caret === dated.text.length && edited.text.length > before.length
  if (!isTypedAtEnd) return dated
  const text = dated.text
    .replace(/^\d{4}/, '$&/')
    .replace(/\/+/g, '/')
    .replace(/^\d{4}\/\d\d/, '$&/')
    .replace(/\/+/g, '/')
  return { text, caret: text.length }
}

/** Refuses a second point and more decimals than allowed. */
export function decimalPlacesFormatter(decimals: number): InputFormatter {
  return (edited) => {
    const [, fraction, ...more] = edited.text.split('.')
    const fits = fraction === undefined || (decimals > 0 && more.length === 0 && fraction.length <= decimals)
    return fits ? edited : undefined
  }
}

/** What amounts are written with. Only once one is complete, `normalizeAmount` can tell what its commas mean. */
export const decimalAmountFormatter = allowOnly(/[\d.,،٬/]/)

/** Positive amounts with at most so many decimals. */
export const decimalFormatters = (decimals: number): InputFormatter[] =>
  decimals > 0 ? [decimalAmountFormatter, decimalPlacesFormatter(decimals)] : [wholeNumberFormatter]

export function applyFormatters(formatters: readonly InputFormatter[], edited: FieldText, before: string): FieldText {
  let next = edited
  for (const format of formatters) {
    const formatted = format(next, before)
    if (!formatted) {
      const caret = edited.caret - (edited.text.length - before.length)
      return { text: before, caret: clamp(caret, 0, before.length) }
    }
    next = formatted
  }
  return next
}
