import { scaleNames, scales } from '#backend/ai/hub/figures.ts'
import { isClose } from '#backend/ai/learning/mathematics/expression.ts'
import { solveText } from '#backend/ai/learning/mathematics/solve.ts'
import type { Solved } from '#backend/ai/learning/mathematics/steps.ts'
import { latinDigits } from '#backend/core/digits.ts'

/** What a model's calculation really comes to, and whether its answer says that. Nothing where they can't be compared. */
export function recalculated(calculation: string, answer: string): { solved: Solved; isSaid: boolean } | undefined {
  const solved = solveText(calculation)
  const [value] = solved?.kind === 'calculation' ? solved.values : []
  if (!solved || value === undefined) return undefined
  const numbers = numbersIn(answer)
  const isSaid = numbers.some(({ number, places, scale }) => {
    const rounded = places > 0 ? Number(value.toFixed(places)) : value
    // «۲۸ هزار تومان» comes from 28 or from 28000.
    return isClose(number, rounded) || isClose(number * scale, value)
  })
  // «۴ ساعت و ۱۵ دقیقه» can't be compared.
  return isSaid || numbers.length === 1 ? { solved, isSaid } : undefined
}

/** Both name one number, and not the same. */
export function areOtherNumbers(one: string, other: string): boolean {
  const [[first, ...more], [second, ...others]] = [numbersIn(one), numbersIn(other)]
  if (!first || !second || more.length > 0 || others.length > 0) return false
  return !isClose(first.number, second.number) && !isClose(first.number * first.scale, second.number * second.scale)
}

const amount = new RegExp(`(-?\\d+(?:\\.(\\d+))?)(?:/(\\d+))?(?: (${scaleNames})(?!\\p{L}))?`, 'giu')

/** «۶۰٬۰۰۰ تومان», "x = 3/4", «۲٫۵ میلیون» */
function numbersIn(text: string): { number: number; places: number; scale: number }[] {
  const plain = latinDigits(text)
    .replace(/(?<=\d)[٬,](?=\d{3})/g, '')
    .replace(/٫/g, '.')
    .replace(/−/g, '-')
  return [...plain.matchAll(amount)].map(([, top, decimals = '', bottom = 1, scale = '']) => ({
    number: Number(top) / Number(bottom),
    places: decimals.length,
    scale: scales.get(scale.toLowerCase()) ?? 1,
  }))
}
