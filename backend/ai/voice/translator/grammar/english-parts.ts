import { type amountAt, countAt } from './amounts.ts'
import { thingInSense } from './company.ts'
import { kept, type ThingsAt } from './english-behind.ts'
import { people } from './english-things.ts'
import type { Found, Thing } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'
import type { Token } from './tokens.ts'

export const sides: Record<string, string> = {
  back: 'پشت',
  front: 'جلوی',
  top: 'بالای',
  bottom: 'زیر',
  inside: 'داخل',
  outside: 'بیرون',
  middle: 'وسط',
  end: 'آخر',
  beginning: 'اول',
  side: 'کنار',
}

/** What one of so many of these is like. */
const measuring = new Map(
  `inch اینچی, mah میلی‌آمپری, watt واتی, w واتی, liter لیتری, litre لیتری, ml میلی‌لیتری, kilo کیلویی, kg کیلویی, gram گرمی, g گرمی, gb گیگابایتی, mb مگابایتی, tb ترابایتی
  megapixel مگاپیکسلی, mp مگاپیکسلی, meter متری, metre متری, cm سانتی‌متری, mm میلی‌متری, km کیلومتری, kilometer کیلومتری, minute دقیقه‌ای, hour ساعته, day روزه, night شبه, week هفته‌ای, month ماهه, year ساله
  page صفحه‌ای, star ستاره, piece تکه, bedroom خوابه, bed تخته, seat نفره, person نفره, dollar دلاری, euro یورویی, point امتیازی, digit رقمی, step مرحله‌ای, story طبقه, storey طبقه, speed سرعته, part قسمتی, word کلمه‌ای`
    .split(/,?\s*\n\s*|, /)
    .map((entry) => entry.split(' ') as [string, string]),
)
const fractions: Record<string, string> = {
  half: 'نیمی از',
  most: 'بیشتر',
  part: 'بخشی از',
  one: 'یکی از',
  both: 'هر دوی',
  all: 'همهٔ',
  each: 'هر کدام از',
  some: 'بعضی از',
}

/** "a 6.5-inch screen", "a 5000 mAh battery", "a two hour trip" */
export function measuredAt(
  tokens: readonly Token[],
  at: number,
  start: Partial<Thing>,
  nounsAt: (tokens: readonly Token[], at: number, start: Partial<Thing>) => Found[],
): Found[] {
  const count = countAt(tokens.slice(0, at + 1), at, 'en')
  const isJoined = tokens[at + 1]?.plain === '-'
  const unit = isJoined ? at + 2 : at + 1
  const by = count && measuring.get(tokens[unit]?.plain.replace(/-old$/, '') ?? '')
  // "two kilo potatoes"
  const isOne = isJoined || start.isOne || start.isCertain || /(ساله|روزه|ماهه|شبه|ساعته)$/.test(by ?? '')
  if (!by || !isOne) return []
  const isShort = /^[آ-ی]/.test(count.pair.fa) && /^(ساله|روزه|ماهه|شبه|ساعته|نفره|خوابه|تخته)$/.test(by)
  const quality = { en: '', fa: `${count.pair.fa}${isShort ? '\u200c' : ' '}${by}` }
  // "a five-year-old son"
  const rest = tokens.slice(unit + 1, unit + 3).map(({ plain }) => plain)
  const old = rest[0] === 'old' ? 1 : rest.join('') === '-old' ? 2 : 0
  return nounsAt(tokens, unit + 1 + old, { ...start, qualities: [quality] })
}

const weights: Record<string, string> = {
  kilo: 'کیلو',
  kilogram: 'کیلو',
  kg: 'کیلو',
  gram: 'گرم',
  liter: 'لیتر',
  litre: 'لیتر',
}

/** "a kilo of tomatoes", "half a kilo of onions" */
export function weighedAt(tokens: readonly Token[], at: number, thingsAt: ThingsAt): Found[] {
  const [first, second] = [tokens[at]!.plain, tokens[at + 1]?.plain]
  const isHalf = first === 'half' && /^an?$/.test(second ?? '')
  const count = /^an?$/.test(first) ? { pair: { fa: 'یک' }, next: at + 1 } : countAt(tokens, at, 'en')
  const unit = isHalf ? at + 2 : (count?.next ?? tokens.length)
  const weight = weights[tokens[unit]?.plain.replace(/s$/, '') ?? '']
  if (!weight || tokens[unit + 1]?.plain !== 'of') return []
  return thingsAt(tokens, unit + 2).flatMap(({ thing, next }) => {
    const goods = thing.isCertain || thing.also ? undefined : thingInSense({ ...thing, isPlural: false }, 'en')
    const text = goods && `${isHalf ? 'نیم' : count!.pair.fa} ${weight} ${persianThing(goods, { isGeneral: true })}`
    return text ? [{ thing: { ...kept(text), en: thing.en, isCertain: false }, next }] : []
  })
}

/** "80% of your data", "half of the class", "one of my friends" */
export function partOf(
  tokens: readonly Token[],
  at: number,
  amount: ReturnType<typeof amountAt>,
  thingsAt: ThingsAt,
): Found[] {
  const count = amount ? undefined : countAt(tokens, at, 'en')
  const share = fractions[tokens[at]!.plain] ?? (amount && !amount.isMoney ? `${amount.pair.fa} از` : undefined)
  const of = amount?.next ?? count?.next ?? at + 1
  if (!(share ?? count) || tokens[of]?.plain !== 'of') return []
  const areAll = /^(both|all|some)$/.test(tokens[at]!.plain)
  return thingsAt(tokens, of + 1).flatMap(({ thing, next }) => {
    const whole =
      thing.person !== undefined ? thing : thing.isCertain || thing.owner ? thingInSense(thing, 'en') : undefined
    // "Two of the glasses": of which?
    if (!whole || (count && !thing.isPlural && thing.person === undefined)) return []
    const isUs = thing.person === 3 || thing.person === 4
    const some = count && `${count.pair.fa} ${people.test(thing.en) || isUs ? 'نفر' : 'تا'} از`
    // "Some of the milk was sour"
    const isMuch = !thing.isPlural && thing.person === undefined && tokens[at]!.plain === 'some'
    const fa = `${isMuch ? 'مقداری از' : (share ?? some)} ${persianThing(whole, { isShort: true })}`
    return {
      thing: {
        ...kept(fa),
        en: thing.en,
        isPlural:
          (areAll && !isMuch) ||
          (count !== undefined && isUs) ||
          (thing.isPlural && (!share || tokens[at]!.plain === 'most')),
      },
      next,
    }
  })
}
