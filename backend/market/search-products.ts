/*
 * Finds products by words and filters, then sorts them in three steps: matches in the product's
 * own words before those that needed the category's name, buyable before gone, and last by the
 * chosen order. The offers that can be bought are gathered once and shared by the filter, the
 * ranks and the sorting.
 */
import { search } from '#backend/core/text-search.ts'
import type { Market } from './market.ts'
import type { Category, Product } from './product.ts'

/**
 * A filter that is undefined or empty does not narrow the result.
 */
interface Filters {
  q?: string | undefined
  category?: string | undefined
  brand?: string | undefined
  sort?: string | undefined
  delivery?: 'instant' | undefined
}

/** What somebody looks for: first what is called so itself, not only its category; then what can be bought. An unknown order is the usual one, by popularity. */
export function searchProducts(market: Market, { q = '', category, brand, sort, delivery }: Filters): Product[] {
  const offers = market.offersForSale().filter(market.canBuy)
  const offersOf = (product: Product) => offers.filter((offer) => offer.product === product)
  const isInstant = (product: Product) => offersOf(product).some((offer) => offer.delivery === 'instant')
  const found = search(market.products, q, (product) => [`${wordsOf(product)} ${product.category.name}`]).filter(
    (product) =>
      (!category || isWithin(market.categories, product.category, category)) &&
      (!brand || product.brand?.slug === brand) &&
      (!delivery || isInstant(product)),
  )
  // With no offer to buy, the minimum of nothing is Infinity. Two such products would subtract to
  // NaN, which is why the sorting compares places for equality first.
  const price = (product: Product) => Math.min(...offersOf(product).map((offer) => offer.price))
  const ranks: Record<string, (product: Product) => number> = {
    cheapest: price,
    // Negated, so that the latest date has the smallest rank.
    newest: ({ createdAt }) => -Date.parse(createdAt),
    instant: (product) => (isInstant(product) ? 0 : 1),
  }
  // When all ranks are 0 the sort, being stable, keeps the order in which the products were found.
  const rank = (sort && ranks[sort]) || (() => 0)
  // Searches the found products again without the category's name; whatever drops out matched only
  // through it.
  const named = search(found, q, (product) => [wordsOf(product)])
  const row = (product: Product) => ({
    product,
    isOther: !named.includes(product),
    isGone: offersOf(product).length === 0,
    place: rank(product),
  })
  return found
    .map(row)
    .sort(
      (a, b) =>
        Number(a.isOther) - Number(b.isOther) ||
        Number(a.isGone) - Number(b.isGone) ||
        (a.place === b.place ? 0 : a.place - b.place),
    )
    .map(({ product }) => product)
}

/**
 * The slug's hyphens become spaces so that its parts count as separate words. A missing brand
 * joins as an empty string.
 */
const wordsOf = ({ title, brand, region = '', face = '', slug, otherNames = '' }: Product) =>
  [title, brand?.name, region, face, slug.replaceAll('-', ' '), otherNames].join(' ')

/** Whether a category is the wanted one or lies somewhere below it. */
function isWithin(categories: readonly Category[], category: Category | undefined, wanted: string): boolean {
  // Climbing ends at a category whose parent is not in the list. Parents must not form a loop, or
  // an unmatched search would never end.
  if (!category) return false
  const parent = categories.find(({ slug }) => slug === category.parent)
  return category.slug === wanted || isWithin(categories, parent, wanted)
}
