import { areOfOneKind } from '#backend/ai/learning/texts/kinds.ts'
import { byline, coursework, school } from './announced.ts'
import { isFirstStep, isNamed, maker, partName, question } from './heading-names.ts'
import { isMarked, isShort, type Line, quote } from './lines.ts'
import { readPair } from './numbers.ts'
import { areOpposite, isDeniedBy } from './opposites.ts'
import { isSentence } from './sentences.ts'

/** «سیر ۴ حبه», «روغن نصف لیوان» */
const amount = /[\d۰-۹]|(?:^|\s)(?:یک|دو|سه|چهار|پنج|شش|هفت|هشت|ده|نیم|نصف)(?=\s)/

/** «۷:۳۰ حرکت», «دویدن ممنوع»: it says all by itself, though it has no verb; «کارهای ممنوع» doesn't. */
const isTold =
  /^(?:ساعت )?[\d۰-۹]{1,2}[:٫][\d۰-۹]{2}|^ساعت [\d۰-۹]|(?<!ها|های|هایی) (?:ممنوع|الزامی|اجباری|رایگان|تعطیل)$/

/** What a line shows of whether it heads others. */
export interface Look {
  text: string
  words: readonly string[]
  isHeading: boolean
  mayBeHeading: boolean
  isNamed: boolean
  isPart: boolean
  isPlural: boolean
  asks: boolean
  tells: boolean
  hasNumber: boolean
  hasItems: boolean
  isMarked: boolean
  isPair: boolean
  isBelowBlank: boolean
}

export function lookOf(line: Line): Look {
  const text = line.text.replace(/^#+ |\s*[:：]$/g, '')
  const asks = question.test(text)
  const tells = isSentence(text)
  const isPair = readPair(text) !== undefined
  return {
    text,
    words: text.match(/\p{L}{2,}/gu) ?? [],
    isHeading: line.text.startsWith('#'),
    mayBeHeading:
      !line.isPoint &&
      isShort(text) &&
      !isMarked(line.text) &&
      !isPair &&
      !quote.test(text) &&
      !maker.test(text) &&
      !coursework.test(text) &&
      !isTold.test(text),
    isNamed: isNamed(text, tells),
    isPart: partName.test(text),
    isPlural: /^\S+(?: \S+)?[ ‌]?ها$/.test(text),
    asks,
    tells,
    hasNumber: amount.test(text),
    hasItems: /[،,] /.test(text),
    isMarked: isMarked(line.text),
    isPair,
    isBelowBlank: line.isBelowBlank ?? false,
  }
}

/** What stands beside another thing of its kind is one of them: «نپتون» below «اورانوس». */
export function looksOf(lines: readonly Line[]): Look[] {
  const looks = lines.map(lookOf)
  return looks.map((look, index) => {
    const [before, after] = [looks[index - 1]?.text ?? '', looks[index + 1]?.text ?? '']
    const isOne =
      areOfOneKind(before, look.text) ||
      isFirstStep(look.text, after) ||
      areOfOneKind(look.text, after) ||
      (look.words.length === 1 && areOfOneKind(before, after)) ||
      (byline.test(before) && school.test(look.text))
    return isOne && !look.isHeading ? { ...look, mayBeHeading: false } : look
  })
}

/** «سد کرج» and «سد لار», «قبل از زلزله» and «بعد از زلزله», «بخورید» and «نخورید» */
export function areAlike(one: Look, other: Look): boolean {
  const [words, others] = [one.words, other.words]
  return (
    (words.length > 0 && words[0] === others[0]) ||
    (words.length > 1 && others.length > 1 && words.at(-1)!.length > 2 && words.at(-1) === others.at(-1)) ||
    [
      [one.text, other.text],
      [other.text, one.text],
    ].some(([first, second]) => areOpposite(first!, second!) || isDeniedBy(first!, second!))
  )
}

/** How much longer one is than the other, or shorter. */
export const difference = (one: Look, other: Look) => Math.abs(Math.log(one.text.length / other.text.length))

export const sumOfSteps = (lines: readonly Look[], step: (line: Look, before: Look) => number) =>
  lines.slice(1).reduce((sum, line, index) => sum + step(line, lines[index]!), 0)

/** Lines of one list are alike. */
const kinds = ['tells', 'hasNumber', 'isMarked'] as const
export const changesIn = (lines: readonly Look[]) =>
  sumOfSteps(lines, (line, before) => Number(kinds.some((kind) => line[kind] !== before[kind])))

const inWords = ({ words }: Look) => ` ${words.join(' ').replaceAll('های', 'ها')} `

/** «گوشی دست دوم» in «مقایسه گوشی نو و دست دوم» */
export const isComparedIn = (title: string, name: string): boolean =>
  /^(?:تفاوت|فرق|مقایسه)/.test(title) && name.split(' ').every((word) => title.split(' ').includes(word))

/** «مزایا» in «مزایا، معایب و کاربردهای …» */
export const isToldIn = (title: Look, line: Look): boolean =>
  line.words.length > 0 && (inWords(title).includes(inWords(line)) || isComparedIn(title.text, line.text))
