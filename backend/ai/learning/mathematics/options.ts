import { isClose } from './expression.ts'
import { solveText } from './solve.ts'

export interface Option {
  key: string
  label: string
  text: string
}

const markers = [
  ['الف', 'ب', 'ج', 'د', 'ه'],
  ['۱', '۲', '۳', '۴', '۵'],
  ['1', '2', '3', '4', '5'],
  ['a', 'b', 'c', 'd', 'e'],
]
const keys = 'abcde'

/** The question and the answers to choose from, where some follow it: "… ۱) ۳  ۲) ۴". */
export function splitOptions(text: string): { question: string; options: Option[] } {
  for (const labels of markers) {
    const places: { start: number; end: number; label: string }[] = []
    for (const label of labels) {
      const from = places.at(-1)?.end ?? 0
      const match = new RegExp(`(?:^|\\s)\\(?${label}\\s?[)\\-.](?=\\s)`, 'gi')
      match.lastIndex = from
      const found = match.exec(text)
      // A number of the formula itself is no marker: "(3 + 1) × 2", "9 - 1 - 2".
      if (!found || isOpen(text.slice(from, found.index)) || /[-+−×÷*/:=^]\s*$/.test(text.slice(0, found.index))) break
      places.push({ start: found.index, end: found.index + found[0].length, label })
    }
    // The first one may number the question itself.
    if (places.length < 2 || text.slice(0, places[0]!.start).trim() === '') continue
    const texts = places.map(({ end }, index) => text.slice(end, places[index + 1]?.start).trim())
    const [last, ...more] = texts.at(-1)!.split('\n')
    // What stands below options of one line each is said about the question.
    const hasMore = more.length > 0 && !texts.slice(0, -1).some((option) => option.includes('\n'))
    if (hasMore) texts.splice(-1, 1, last!.trim())
    if (!texts.every(Boolean)) continue
    return {
      question: [text.slice(0, places[0]!.start).trim(), ...(hasMore ? more : [])].join('\n'),
      options: texts.map((option, index) => ({ key: keys[index]!, label: places[index]!.label, text: option })),
    }
  }
  return { question: text, options: [] }
}

const isOpen = (text: string) => text.split('(').length > text.split(')').length

/** The option that names these numbers; nothing where none or several do. */
export function fittingOption(options: readonly Option[], values: readonly number[]): Option | undefined {
  const fitting = options.filter(({ text }) => values.length > 0 && areSame(valuesIn(text), values))
  return fitting.length === 1 ? fitting[0] : undefined
}

export const areSame = (some: readonly number[], others: readonly number[]): boolean =>
  some.length === others.length && others.every((value) => some.some((other) => isClose(value, other)))

/** The numbers that a short answer names: "x = 2 یا x = 3", "۲ و ۳", "5/6". */
export const valuesIn = (text: string): number[] =>
  text
    .split(/\s(?:یا|و|or|and)\s|[,،؛;]/)
    .filter((part) => part.trim())
    // A number alone is nothing to solve.
    .flatMap((part) => (solveText(`${part}+0`) ?? solveText(part))?.values ?? [Number.NaN])
