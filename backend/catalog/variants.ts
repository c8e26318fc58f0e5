import type { Field, Variant } from './product.ts'
import { type CountryCode, countries } from './regions.ts'

type Draft = Omit<Variant, 'id'>

/** Cards of fixed value: `cards({ US: [10, 25], GB: [10] })`. */
export function cards(amounts: Partial<Record<CountryCode, readonly number[]>>, rest: Partial<Draft> = {}): Draft[] {
  return Object.entries(amounts).flatMap(([code, values]) => {
    const { region, currency, unit, toman } = countries[code as CountryCode]
    return values.map((value) => ({
      label: `${value} ${unit}`,
      region,
      currency,
      amount: String(value),
      unitPrice: toman,
      ...rest,
    }))
  })
}

const durations = new Map([
  ['1', 'یک‌ماهه'],
  ['3', 'سه‌ماهه'],
  ['6', 'شش‌ماهه'],
  ['12', 'یک‌ساله'],
])

/** Months of a subscription by their price in dollars: `months({ 1: 10.99, 12: 99 }, [fields.email])`. */
export function months(prices: Record<number, number>, fields?: Field[], service = 0.04): Draft[] {
  const { region, currency, toman } = countries.GLOBAL
  return Object.entries(prices).map(([count, dollars]) => ({
    label: durations.get(count)!,
    region,
    currency,
    amount: String(dollars),
    unitPrice: toman,
    service: toman * service,
    ...(fields && { fields }),
  }))
}

/** Packs of a game's own money: `packs(['Gems', 'جم'], 1_560, [80, 500])`, the price in tomans for one. */
export function packs(
  [currency, unit]: [currency: string, unit: string],
  unitPrice: number,
  amounts: readonly number[],
  fields?: Field[],
): Draft[] {
  return amounts.map((amount) => ({
    label: `${amount.toLocaleString('en-US')} ${unit}`,
    region: countries.GLOBAL.region,
    currency,
    amount: String(amount),
    // Larger packs are a little cheaper.
    unitPrice: unitPrice * (1 - Math.min(0.16, Math.log10(amount / amounts[0]!) / 9)),
    ...(fields && { fields }),
  }))
}

interface AnyAmountOptions extends Partial<Draft> {
  min: number
  max: number
  decimals?: number
  quick?: number[]
}

/** An amount that the buyer chooses. */
export function anyAmount(code: CountryCode, { min, max, decimals = 0, quick = [], ...rest }: AnyAmountOptions): Draft {
  const { region, currency, toman } = countries[code]
  return { label: 'مبلغ دلخواه', region, currency, unitPrice: toman, custom: { min, max, decimals, quick }, ...rest }
}
