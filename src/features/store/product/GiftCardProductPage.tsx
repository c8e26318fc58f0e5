import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export interface GiftCardProductPageProps {
  slug: string
  /** "sell" opens the sell side. */
  direction?: string | undefined
  amount?: string | undefined
  variantId?: string | undefined
  /** Texts for the fields that the product defines. */
  fieldPrefill: ReadonlyMap<string, string>
  /** Ask the price at once. */
  autoQuote: boolean
}

export const GiftCardProductPage = placeholderPage<GiftCardProductPageProps>('گیفت کارت')
