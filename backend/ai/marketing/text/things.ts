import { readFileSync } from 'node:fs'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'

/** What can be said truly of anything of its kind, whoever sells it. */
export interface Thing {
  names: readonly string[]
  /** To stand below its name. */
  lines: readonly string[]
  /** To readers. */
  questions: readonly string[]
  /** What to look at before one orders it, and how it is kept. */
  advice: readonly string[]
}

/** «# names», «+ line», «? question» and «! advice», with an empty line between things. */
const readThings = (file: string): Thing[] =>
  readFileSync(new URL(file, import.meta.url), 'utf8')
    .trim()
    .split(/\n{2,}/)
    .map((block) => {
      const marked = (mark: string) =>
        block.split('\n').flatMap((line) => (line.startsWith(`${mark} `) ? [line.slice(2)] : []))
      return { names: marked('#')[0]!.split('، '), lines: marked('+'), questions: marked('?'), advice: marked('!') }
    })

/** Of the advice, what one should look at before one orders. */
export const isBeforeOrder = (advice: string): boolean => /^(?:پیش از (?:سفارش|خرید|معامله)|فاکتور|برگه)/.test(advice)

const food = readThings('./food.txt')
export const goods = [...food, ...readThings('./goods.txt')]
const services = readThings('./services.txt')

export const namesOfGoods: readonly string[] = goods.flatMap(({ names }) => names).filter((name) => !name.includes('…'))

/** Words before the thing itself. */
const before = wordList(
  'فروش بهترین انواع پک ست بسته جعبه دستگاه هدیه سفارش معرفی مرکز خدمات ویژه فوری اقساطی عمده آنلاین فروشگاه مغازه بوتیک گلچین کارگاه‌تولید کارگاه کارخانه تولیدی پک‌هدیه تولید تولید‌و‌فروش خرید‌و‌فروش پرورش‌و‌فروش پخش تولیدی پرورش مدل مدل‌های جدید تازه نمونه‌کار مجموعه کلکسیون',
)

/** «پیتزا فروشی» is a shop. */
const trade = /^(?:فروش|ساز|پز|خور|شو|شور|دوز|کوب|سرا|خردکن|گیر|گردان)(?:ی|$)/

/** Of names, how many words the longest takes up at the beginning of a text; 0 where there is none, as in «عکس کیف». */
export function sizesAtStart(text: string, all: readonly (readonly string[])[]): number[] {
  const words = readWords(text)
  const taken = new Set(
    before.flatMap((word) => words.find(word).flatMap(({ index, length }) => range(index, index + length))),
  )
  const first = words.list.findIndex((_, index) => !taken.has(index))
  const start = first < 0 ? words.list.length : first
  const sizeOf = (name: string) => {
    const [beginning = '', rest] = name.split('…')
    // «کتاب…کنکور» has its second word anywhere.
    if (rest !== undefined && !words.has(rest)) return []
    return words
      .find(beginning)
      .filter(({ index, after = '' }) => !trade.test(after) && (index === 0 || index === start))
      .map(({ length }) => length + (rest === undefined ? 0 : 1))
  }
  return all.map((names) =>
    Math.max(0, ...names.flatMap((name) => [...sizeOf(name), ...(/[او]$/.test(name) ? sizeOf(`${name}ی`) : [])])),
  )
}

const range = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => from + index)

/** The kind whose name is the longest: «کیف پول» is no «کیف». */
function longestNamed(text: string, things: readonly Thing[]): Thing | undefined {
  const sizes = sizesAtStart(
    text,
    things.map(({ names }) => names),
  )
  const most = Math.max(0, ...sizes)
  return most > 0 ? things[sizes.indexOf(most)] : undefined
}

export const thingNamed = (text: string): Thing | undefined => longestNamed(text, [...goods, ...services])
/** «بافت مو», «پکیج عکاسی»: the longer name says what it is. */
export const isService = (text: string): boolean => services.includes(thingNamed(text)!)
export const isFood = (thing: Thing): boolean => food.includes(thing)
export const goodNamed = (text: string): Thing | undefined => longestNamed(text, goods)
export const serviceNamed = (text: string): Thing | undefined => longestNamed(text, services)
