import { isNamed, isSame, keyOf, type Noun } from './nouns.ts'
import type { Amount } from './story.ts'

export type Factor = Pick<Amount, 'value' | 'noun' | 'per'>

export interface Target {
  noun: Noun
  per?: Noun
}

const unit = (name: string): Noun => ({ unit: name, words: [] })
const steps: [many: string, small: string, large: string][] = [
  ['7', 'روز', 'هفته'],
  ['365', 'روز', 'سال'],
  ['12', 'ماه', 'سال'],
  ['30', 'روز', 'ماه'],
  ['60', 'دقیقه', 'ساعت'],
  ['60', 'ثانیه', 'دقیقه'],
  ['1000', 'گرم', 'کیلوگرم'],
  ['1000', 'کیلوگرم', 'تن'],
  ['1000', 'متر', 'کیلومتر'],
  ['100', 'سانتی‌متر', 'متر'],
  ['1000', 'میلی‌لیتر', 'لیتر'],
]
const conversions = steps.map(
  ([value, small, large]): Factor => ({ value, noun: unit(small), per: { value: '1', noun: unit(large) } }),
)

type Exponents = readonly number[]

/** Each noun's place in a list of all that differ. «۵ کیلو» is more of what was last measured in kilos. */
function placesOf(nouns: readonly Noun[]): number[] {
  const known: Noun[] = []
  return nouns.map((noun) => {
    const place = known.findLastIndex((other) => isSame(noun, other))
    if (place >= 0) return place
    return known.push(noun) - 1
  })
}

/** All ways to multiply and divide by the amounts, each once, that end in what is asked. */
function waysTo(factors: readonly Factor[], target: Target): Exponents[] {
  const nouns = [
    ...factors.flatMap(({ noun, per }) => (per ? [noun, per.noun] : [noun])),
    target.noun,
    ...(target.per ? [target.per] : []),
  ]
  const places = placesOf(nouns)
  const wanted = new Array<number>(nouns.length).fill(0)
  if (target.per) wanted[places.pop()!]! -= 1
  const asked = places.pop()!
  wanted[asked]! += 1
  const own = factors.map(({ per }) => [places.shift()!, ...(per ? [places.shift()!] : [])] as const)
  const ways: number[][] = []
  const visit = (at: number, left: readonly number[], way: number[]) => {
    if (at === factors.length) {
      if (left.every((power) => power === 0)) ways.push(way)
      return
    }
    const [noun, per] = own[at]!
    // «یک کتاب ۲۴۰ صفحه دارد»: the one may only name it.
    for (const power of factors[at]!.value === '1' && per === undefined && noun !== asked ? [0, 1, -1] : [1, -1]) {
      const rest = [...left]
      rest[noun]! -= power
      if (per !== undefined) rest[per]! += power
      visit(at + 1, rest, [...way, power])
    }
  }
  visit(0, wanted, [])
  return ways
}

const written = (value: string) => (value.includes('/') ? `(${value})` : value)

function formulaOf(factors: readonly Factor[], way: Exponents): string {
  const parts = factors.flatMap(({ value, per }, index): [isUp: boolean, value: string][] => {
    const isUp = way[index]! > 0
    return way[index] === 0 ? [] : [[isUp, value], ...(per ? [[!isUp, per.value] as [boolean, string]] : [])]
  })
  const telling = parts.filter(([, value]) => value !== '1')
  const first = telling.findIndex(([isUp]) => isUp)
  if (first < 0) return `1${telling.map(([, value]) => `:${written(value)}`).join('')}`
  const [[, start]] = telling.splice(first, 1) as [[boolean, string]]
  return `${written(start)}${telling.map(([isUp, value]) => `${isUp ? '*' : ':'}${written(value)}`).join('')}`
}

/** The product that ends in what is asked. Nothing where several do. */
export function productOf(factors: readonly Factor[], target: Target): string | undefined {
  if (factors.length > 6 || !isNamed(target.noun)) return undefined
  const keys = new Set(
    [
      ...factors.flatMap(({ noun, per }) => [noun, ...(per ? [per.noun] : [])]),
      target.noun,
      ...(target.per ? [target.per] : []),
    ].map(keyOf),
  )
  const useful = conversions.filter(({ noun, per }) => keys.has(keyOf(noun)) || keys.has(keyOf(per!.noun)))
  const attempts = [
    [],
    ...useful.map((one) => [one]),
    ...useful.flatMap((one, at) => useful.slice(at + 1).map((other) => [one, other])),
  ]
  for (const helpers of attempts) {
    const all = [...factors, ...helpers]
    const formulas = new Set(waysTo(all, target).map((way) => formulaOf(all, way)))
    if (formulas.size > 1) return undefined
    const [formula] = formulas
    if (formula) return formula
  }
  return undefined
}

/** Amounts in a row that each end in what is asked: "۳ کیلو سیب کیلویی ۴۵ و ۲ کیلو موز کیلویی ۹۰". */
export function termsOf(factors: readonly Factor[], target: Target): { from: number; formula: string }[] | undefined {
  const found: { from: number; formula: string }[][] = []
  const visit = (from: number, terms: { from: number; formula: string }[]) => {
    if (from === factors.length) found.push(terms)
    for (let to = from + 1; to <= Math.min(factors.length, from + 4); to += 1) {
      const formula = productOf(factors.slice(from, to), target)
      if (formula) visit(to, [...terms, { from, formula }])
    }
  }
  if (factors.length <= 8) visit(0, [])
  // «یک کیلو» may stand at the end of one or the beginning of the next.
  const formulas = new Set(found.map((terms) => terms.map(({ formula }) => formula).join('+')))
  return formulas.size === 1 ? found.at(-1) : undefined
}
