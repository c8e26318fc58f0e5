import { latinDigits } from '#backend/core/digits.ts'
import { readWords } from '../words/read-words.ts'
import { figuresIn } from './figures.ts'

/** What a text says that can be compared to the letter: a number, a phone, a code, a link, a day. */
export interface SureThing {
  /** The same however it is written. */
  key: string
  written: string
  /** «سه» may be part of an idiom: it can stand for a figure, but nobody misses it. */
  isLoose?: boolean
}

const link =
  /(?:https?:\/\/|www\.)[^\s،؛»)]+|[\w.+-]+@[\w-]+\.[\w.]+|(?<![\w.])@[\w.]{3,}|\b[\w-]+\.(?:ir|com|org|net)\b(?:\/[^\s،؛»)]*)?/gi
/** Phones, cards, bank accounts, postal codes with a zero in front: digits in groups that name something. */
const code = /(?:\+|\b00|\b0|\bIR|\(0)\d[\d\s()-]{2,}\d|\b\d{4}([ -]?)\d{4}\1\d{4}\1\d{4}\b/gi
/** "GB-1200", "A54"; "$800k" is an amount. */
const model = /(?<![$€])\b(?!\d+k\b)(?=[a-z-]*\d)(?=[\d-]*[a-z])[a-z\d]+(?:-[a-z\d]+)*\b/gi

/** Numbers that only count the lines of a list. */
const listNumber = /^\s*\d{1,2}\s*[-.):](?=\s)/gm

const days = [
  'شنبه Saturday',
  'یکشنبه Sunday',
  'دوشنبه Monday',
  'سه‌شنبه Tuesday',
  'چهارشنبه Wednesday',
  'پنجشنبه Thursday',
  'جمعه Friday',
  'امروز today this_morning this_afternoon this_evening',
  'فردا tomorrow',
  'دیروز yesterday',
  'امشب tonight',
].map((names) => names.split(' ').map((name) => name.replace('_', ' ')))

export const codeKey = (written: string) =>
  written
    .replace(/[^\da-z]/gi, '')
    .toLowerCase()
    .replace(/^(?:0098|98|0+)(?=\d{8})/, '')

export function sureThings(text: string): SureThing[] {
  const things: SureThing[] = []
  const take = (rest: string, pattern: RegExp, keyOf: (written: string) => string) =>
    rest.replace(pattern, (written: string) => {
      things.push({ key: keyOf(written), written })
      return ' . '
    })
  let rest = latinDigits(text).replace(/[\u2066-\u2069]/g, '')
  rest = take(rest, link, (written) => written.toLowerCase().replace(/^(?:https?:\/\/)?(?:www\.)?|[./]+$/g, ''))
  rest = take(rest.replace(listNumber, ' '), code, codeKey)
  rest = take(rest, model, codeKey)
  for (const { value, unit, written, isWord } of figuresIn(rest)) {
    things.push({ key: String(value), written, isLoose: isWord })
    if (unit) things.push({ key: `${value} ${unit}`, written, isLoose: isWord })
  }
  // «سه شنبه», «سه‌شنبه‌ست», «امشبه», «دیروزم», «امروزو»
  const spaced = text
    .replace(/(?<=(?<!\p{L})(?:یک|دو|سه|چهار|پنج)) (?=شنبه)/gu, '\u200c')
    .replace(/(?<=شنبه|جمعه)‌?ست?(?!\p{L})|(?<=امشب|امروز|دیروز)ه(?!\p{L})|(?<=فردا)ست(?!\p{L})/gu, ' است')
    .replace(/(?<=شنبه|جمعه|امروز|فردا|دیروز|امشب)‌?و(?!\p{L})/gu, ' را')
  const words = readWords(spaced.replace(/(?<=شنبه|جمعه|امروز|فردا|دیروز|امشب)‌?م(?!\p{L})/gu, ' هم'))
  for (const [key = '', ...others] of days) {
    if (words.has(key, ...others)) things.push({ key, written: words.has(key) ? key : others[0]! })
  }
  return things
}
