/*
 * Completes the drafts of the three product lists with a type, a picture and variant ids, then
 * moves the popular goods to the front.
 */
import { cataloguePictures } from '#backend/pictures/catalogue-pictures.ts'
import { giftCards } from './gift-cards.ts'
import type { Product, ProductType } from './product.ts'
import type { ProductDraft } from './product-draft.ts'
import { subscriptions } from './subscriptions.ts'
import { topUps } from './top-ups.ts'

/** What everybody looks for comes first. */
const popular = [
  'apple-gift-card',
  'telegram-premium',
  'playstation',
  'pubg-mobile',
  'spotify',
  'steam',
  'google-play',
  'uusd-gift-card',
  'chatgpt',
  'visa',
  'free-fire',
  'netflix',
]

/** All goods of the shop, in the order in which it shows them. */
export function sampleCatalog(): Product[] {
  const products = [
    ...giftCards.map(finished('gift_card')),
    ...subscriptions.map(finished('subscription')),
    ...topUps.map(finished('top_up')),
  ]
  // An unlisted slug gives -1 + 1 = 0, which `||` turns into the last rank: apple-gift-card gets
  // 1, netflix 12, xbox 13. Sorting is stable, so goods of equal rank keep the order of their
  // lists.
  const rank = ({ slug }: Product) => popular.indexOf(slug) + 1 || popular.length + 1
  return products.sort((a, b) => rank(a) - rank(b))
}

const finished =
  (type: ProductType) =>
  ({ picture, variants, ...draft }: ProductDraft): Product => {
    const [title, hue, kind = type] = picture ?? [draft.nameEn, 200]
    // Ids are built from slug, region and amount, so two variants of a product that share region
    // and amount would get the same id.
    return {
      ...draft,
      type,
      picture: cataloguePictures.get(draft.slug) ?? { title, hue, kind },
      variants: variants.map((variant) => ({
        ...variant,
        id: [draft.slug, variant.region.code, variant.amount ?? 'any'].join('-').toLowerCase(),
      })),
    }
  }
