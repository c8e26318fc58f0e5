import { termsOf } from './combine.ts'
import { isSame, type Noun } from './nouns.ts'
import type { Amount, Clause, Story } from './story.ts'
import { isCoin, targetsOf } from './story-parts.ts'
import type { Role } from './story-words.ts'

export interface Term {
  formula: string
  clause: number
  isProduct: boolean
  /** Of several amounts: «یک بستهٔ ۲۴ تایی». */
  isGroup: boolean
}

interface Terms {
  terms: Term[]
  noun: Noun
}

/** «یک گل ۱۸ هزار تومان» is the price of each, where more of them are counted. */
function withPrices(amounts: readonly Amount[]): Amount[] {
  const isOne = (one: Amount | undefined, price: Amount | undefined) =>
    one?.value === '1' &&
    price?.clause === one.clause &&
    isCoin(price.noun) &&
    [one, price].every(({ per }) => !per) &&
    !one.noun.unit &&
    amounts.some((other) => other !== one && !other.per && isSame(other.noun, one.noun))
  return amounts.flatMap((amount, at) => {
    const before = amounts[at - 1]
    if (isOne(amount, amounts[at + 1])) return []
    return isOne(before, amount) ? [{ ...amount, per: { value: '1', noun: before!.noun } }] : [amount]
  })
}

/** The story's amounts, each as so much of what is asked. */
export function inTerms(story: Story): Terms | undefined {
  // «۵ تا از ۱۲ سیب»: the whole comes first.
  const amounts = withPrices(story.amounts)
  const whole = amounts.findIndex(({ isWhole }) => isWhole)
  if (whole > 0) amounts.splice(whole - 1, 0, ...amounts.splice(whole, 1))
  // «هر دفتر ۲۵ و هر خودکار ۱۲ هزار تومان؛ ۴ دفتر و ۳ خودکار»: each count beside its price.
  const prices = amounts.filter(({ per }) => per)
  const counts = prices.map(({ per }) => amounts.filter((one) => !one.per && isSame(one.noun, per!.noun)))
  const arePaired =
    prices.length > 1 && prices.length * 2 === amounts.length && counts.every(({ length }) => length === 1)
  if (arePaired) amounts.splice(0, amounts.length, ...prices.flatMap((price, at) => [counts[at]![0]!, price]))
  const found = targetsOf(story).flatMap((noun) => {
    const terms = termsOf(amounts, { noun })
    return terms && terms.length > 1 ? [{ noun, terms }] : []
  })
  const [only] = found
  if (!only || found.length > 1) return undefined
  const terms = only.terms.map(({ from, formula }, at) => ({
    isGroup: (only.terms[at + 1]?.from ?? amounts.length) - from > 1,
    formula,
    clause: amounts[from]!.clause,
    isProduct: /\D/.test(formula.replace('.', '')),
  }))
  return { terms, noun: only.noun }
}

/**
 * The verb of an amount may only follow later: «۷ نفر و ۴ نفر پیاده شدند». What somebody else does isn't meant, nor what the
 * question asks: «۷۵ هزار تومان کتاب خریدم و ۴۰ هزار تومان دفتر، چقدر مانده؟»
 */
export function roleAt(clauses: readonly Clause[], at: number): Role | undefined {
  const later = clauses.slice(at, -1).find(({ role }) => role)
  const [names, others] = [clauses[at], later].map((clause) => clause?.names ?? [])
  const isSomebodyElse = names!.length > 0 && others!.length > 0 && names![0] !== others![0]
  return (isSomebodyElse ? undefined : later?.role) ?? clauses.slice(0, at).findLast(({ role }) => role)?.role
}
