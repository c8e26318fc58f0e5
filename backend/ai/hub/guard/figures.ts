import { plainText } from '#backend/core/plain-text.ts'
import { numberNames, scaleOf } from './number-names.ts'

interface Figure {
  value: number
  unit: string | undefined
  /** As it stands in the text. */
  written: string
  /** Said in words, such as «سه»: these may as well be part of an idiom. */
  isWord: boolean
}

const units: [string, RegExp][] = [
  ['toman', /^(?:توم[اآ]?ن(?:ی|ه|یه|ست)?|ت|tomans?)$/],
  ['rial', /^(?:ریال(?:ی|ه|یه)?|rials?)$/],
  ['percent', /^(?:درصد(?:ی|ه)?|٪|%|percent)$/],
  ['dollar', /^(?:دلار(?:ی|ه)?|\$|dollars?|usd)$/],
  ['euro', /^(?:یورو(?:یی)?|€|euros?|eur)$/],
]
const unitOf = (word: string | undefined) => word && units.find(([, pattern]) => pattern.test(word))?.[0]

const sign = /\d+(?:[.,٬٫/:]\d+)*|[\p{L}\u200c]+|[%٪$€]|\S/gu

/** "250,000" and "250/000" before money are thousands; "2/5" is 2.5. Dates and times are more than one number. */
function amountOf(written: string, next: string | undefined): number | undefined {
  const groups = written.split(/[.,٬٫/:]/)
  if (groups.length === 1) return Number(written)
  const isGrouped = groups.slice(1).every((group) => group.length === 3) && groups[0]!.length <= 3
  if (isGrouped && (/[,٬]/.test(written) || groups.length > 2 || unitOf(next) || scaleOf(next))) {
    return Number(groups.join(''))
  }
  return groups.length === 2 && !written.includes(':') ? Number(groups.join('.')) : undefined
}

/** All numbers of a text, however they are written: «۲ میلیون و ۵۰۰ هزار تومان», «دو و نیم میلیون», "2,500,000 tomans". */
export function figuresIn(text: string): Figure[] {
  const words = [...plainText(text).matchAll(sign)].map(([word]) => word.replaceAll('\u200c', ''))
  const figures: Figure[] = []
  for (let index = 0; index < words.length; ) {
    const word = words[index]!
    const number = readNumber(words, index)
    if (number) {
      const unit = unitOf(words[number.end])
      const written = words.slice(index, unit ? number.end + 1 : number.end).join(' ')
      const before = /[$€%٪]/.test(words[index - 1] ?? '') ? unitOf(words[index - 1]) : undefined
      figures.push({ value: number.value, unit: unit ?? before, written, isWord: number.isWord })
    } else if (/^\d/.test(word)) {
      for (const piece of word.split(/\D/)) {
        figures.push({ value: Number(piece), unit: undefined, written: word, isWord: false })
      }
    }
    index = number?.end ?? index + 1
  }
  return figures
}

interface ReadNumber {
  value: number
  end: number
  isWord: boolean
}

/** Groups that get smaller: «دو میلیون» و «پانصد هزار» و «سی». */
function readNumber(words: readonly string[], start: number): ReadNumber | undefined {
  let sum = 0
  let end = start
  let isWord = true
  for (let next = start, lastScale = Number.POSITIVE_INFINITY; ; next = end + 1) {
    // «هزار» alone is one thousand.
    const group = readGroup(words, next) ?? (words[next] === 'هزار' && { value: 1, end: next, isWord: true })
    if (!group) break
    const scale = scaleOf(words[group.end]) ?? 1
    if (scale >= lastScale) break
    sum += group.value * scale
    end = scale > 1 ? group.end + 1 : group.end
    isWord &&= group.isWord && scale === 1
    lastScale = scale
    if (scale === 1 || words[end] !== 'و') break
  }
  return end > start ? { value: Number(sum.toPrecision(12)), end, isWord } : undefined
}

/** What stands before «هزار» or «تومان»: digits or words, and maybe a half. */
function readGroup(words: readonly string[], start: number): ReadNumber | undefined {
  const number = /^\d/.test(words[start] ?? '') ? readDigits(words, start) : readNames(words, start)
  const hasHalf = number && words[number.end] === 'و' && words[number.end + 1] === 'نیم'
  return hasHalf ? { ...number, value: number.value + 0.5, end: number.end + 2 } : number
}

function readDigits(words: readonly string[], start: number): ReadNumber | undefined {
  const value = amountOf(words[start]!, words[start + 1])
  return value === undefined ? undefined : { value, end: start + 1, isWord: false }
}

/** «سیصد و بیست و پنج», "two hundred and five" */
function readNames(words: readonly string[], start: number): ReadNumber | undefined {
  let value = numberNames.get(words[start] ?? '')
  if (value === undefined) return undefined
  let end = start + 1
  for (let last = value; ; ) {
    if (words[end] === 'hundred') {
      value *= 100
      end += 1
      last = 100
    }
    const next = words[end] === 'و' || words[end] === 'and' ? end + 1 : end
    const more = numberNames.get(words[next] ?? '')
    // «سه و چهار» are two numbers, «بیست و چهار» is one.
    if (more === undefined || last < 20 || more >= (last < 100 ? 10 : 100)) return { value, end, isWord: true }
    value += more
    last = more
    end = next + 1
  }
}
