import { readFileSync } from 'node:fs'
import { signOf } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { plainText } from '#backend/core/plain-text.ts'

// People speak to the writer as they would to a person («سلام، یه کپشن برای … می‌خوام، ممنون»), and many set no marks between
// what is to be told. Which words are meant for readers, and where one thing ends and the next begins, is told by weights
// that `scripts/learning/request-marks.ts` has learnt from requests whose parts are known.

/** Said to the writer, the first word of something told, or one that goes on with it. */
const labels = ['W', 'B', 'I'] as const
type Label = 0 | 1 | 2

export interface Word {
  text: string
  start: number
  word: string
  sign: string
  /** Behind it, a line's end among them. */
  mark: string
}

const money = wordSet('تومن تومان هزار میلیون میلیارد ت')
const measures = wordSet(
  'گرم کیلو کیلوگرم لیتر میل سی‌سی سانت سانتی‌متر متر میلی‌متر وات اینچ گیگ درصد تن ولت ساعت دقیقه روز هفته ماه سال نفر عدد تا تایی عددی تکه برگ صفحه',
)
const places = wordSet(
  'خیابان خیابون میدان میدون بلوار پاساژ جاده کوچه پلاک طبقه چهارراه نبش بازار بازارچه سالن مسجد پارک منطقه شهرک',
)
const months = wordSet('فروردین اردیبهشت خرداد تیر مرداد شهریور مهر ابان اذر دی بهمن اسفند')

function kindOf(word: string): string {
  if (/^[\d۰-۹+][\d۰-۹-]{7,}$/.test(word)) return 'F'
  if (/^[\d۰-۹]/.test(word)) return `N${Math.min(4, word.length)}`
  if (money.has(word)) return 'M'
  if (measures.has(word)) return 'U'
  if (places.has(word)) return 'L'
  if (months.has(word)) return 'T'
  if (/^[a-z]/i.test(word)) return 'E'
  return `${signOf(word).slice(0, 2)}${/(?:ه‌?ای|یی|[^ا]ی)$/.test(word) ? 'i' : ''}`
}

/** The words of a text that has its half-spaces. */
export function wordsOf(text: string): Word[] {
  const words: Word[] = []
  for (const { 0: found, index: start } of text.matchAll(/\n|[^\s]+/gu)) {
    const [, core = '', mark = ''] = /^(.*?)([،,؛;:.!؟?\n]*)$/su.exec(found)!
    const last = words.at(-1)
    if (core) {
      const word = plainText(core).replace(/^[«("]+|[»)"]+$/g, '')
      words.push({
        text: core,
        start,
        word: /^[\d۰-۹.,،٫/]+$/.test(word) ? '0'.repeat(Math.min(5, word.length)) : word,
        sign: kindOf(word),
        mark,
      })
    } else if (last) last.mark += mark
  }
  return words
}

/** What is looked at together. */
const views = `
w0,s0,w1,w-1,s1,s-1,w2,w-2,w-1 w0,w0 w1,s-1 s0,s0 s1,s-1 s0 s1,s-2 s-1 s0,s0 s1 s2,w0 s1,w0 s-1,s0 w-1,s0 w1,w-2 w-1,w1 w2,
m-1 s0,m0 s0,m-1,m0,at,end,at s0,end s0,any,any s0 s-1,end w0,at w0,since,since s0,asked s0,asked,before s0,asks,asks s0
`
  .replaceAll('\n', '')
  .split(',')
  .map((view) => view.split(' '))

const asking = /^(?:کپشن|متن|تبلیغ|ریلز|ویدیو|سناریو|پست|آگهی|فیلم|کلیپ|استوری)/
const wishing = /^(?:می‌?خوا|بنویس|بده$|بدید|لطفا|می‌?شه|بساز)/

/** All that speaks for or against a label of the word at `at`. */
export function signsAt(words: readonly Word[], at: number): string[] {
  const none = { word: '-', sign: '-', mark: '' }
  const one = (index: number) => words[index] ?? none
  const before = words.slice(0, at)
  const figure = before.findLastIndex(({ sign }) => /^[NM]/.test(sign))
  const values: Record<string, string | number> = {
    at: Math.min(at, 4),
    end: Math.min(words.length - 1 - at, 4),
    any: words.some(({ mark }) => mark !== '') ? 1 : 0,
    since: figure < 0 ? 'n' : Math.min(4, at - figure),
    // Whether the order has been given already, and whether it is still to come.
    asked: before.some(({ word }) => asking.test(word)) ? 1 : 0,
    before: before.some(({ word }) => wishing.test(word)) ? 1 : 0,
    asks: words.slice(at + 1).some(({ word }) => asking.test(word) || wishing.test(word)) ? 1 : 0,
  }
  for (const place of [-2, -1, 0, 1, 2]) {
    values[`w${place}`] = one(at + place).word
    values[`s${place}`] = one(at + place).sign
    values[`m${place}`] = one(at + place).mark.slice(0, 1)
  }
  return views.map((view, index) => `${index} ${view.map((name) => values[name]).join(' ')}`)
}

export type Weights = (sign: string) => readonly number[] | undefined

/** Behind a mark, and behind what was said to the writer, something begins. */
const mayFollow = (words: readonly Word[], at: number, from: Label, to: Label): boolean =>
  to !== 2 || (from !== 0 && words[at - 1]!.mark === '')

const all: Label[] = [0, 1, 2]
const sumOf = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0)
const shared = (values: readonly number[]) => {
  const sum = sumOf(values)
  return values.map((value) => value / sum)
}

/** How likely each label is of each word, and of which word each label follows which, given all others. */
export function chancesOf(
  words: readonly Word[],
  weights: Weights,
  isAsked = true,
): { labels: number[][]; moves: number[][] } {
  const moves = all.map((from) => weights(`t ${from}`) ?? [0, 0, 0])
  const scores = words.map((_, at) => {
    const known = signsAt(words, at).flatMap((sign) => [weights(sign) ?? []])
    const sums = all.map((label) => sumOf(known.map((row) => row[label] ?? 0)))
    const top = Math.max(...(isAsked ? sums : sums.slice(1)))
    return sums.map((sum, label) => (isAsked || label > 0 ? Math.exp(sum - top) : 0))
  })
  const step = (at: number, from: Label, to: Label) =>
    mayFollow(words, at, from, to) ? Math.exp(moves[from]![to]!) * scores[at]![to]! : 0
  const before: number[][] = []
  for (const [at, score] of scores.entries()) {
    const last = before.at(-1)
    before.push(
      shared(
        all.map((to) =>
          last ? sumOf(all.map((from) => last[from]! * step(at, from, to))) : to === 2 ? 0 : score[to]!,
        ),
      ),
    )
  }
  const behind: number[][] = [[1, 1, 1]]
  for (let at = words.length - 1; at > 0; at--) {
    const next = behind[0]!
    behind.unshift(shared(all.map((from) => sumOf(all.map((to) => step(at, from, to) * next[to]!)))))
  }
  return {
    labels: before.map((row, at) => shared(row.map((value, label) => value * behind[at]![label]!))),
    moves: before
      .slice(1)
      .map((_, index) =>
        shared(
          all.flatMap((from) =>
            all.map((to) => before[index]![from]! * step(index + 1, from, to) * behind[index + 1]![to]!),
          ),
        ),
      ),
  }
}

let learnt: Map<string, number[]> | undefined
function weightOf(sign: string): readonly number[] | undefined {
  learnt ??= new Map(
    readFileSync(new URL('./request-marks.txt', import.meta.url), 'utf8')
      .trimEnd()
      .split('\n')
      .map((line): [string, number[]] => {
        const [sign = '', numbers = ''] = line.split('\t')
        return [sign, numbers.split(' ').map((number) => Number(number) / 100)]
      }),
  )
  return learnt.get(sign)
}

/** Where nobody has asked for a text, all of it is told. */
export const labelsOf = (words: readonly Word[], isAsked: boolean) =>
  chancesOf(words, weightOf, isAsked).labels.map((row) => {
    const chance = Math.max(...row)
    return { label: labels[row.indexOf(chance)]!, chance, row }
  })
