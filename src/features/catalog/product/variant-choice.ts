import type { GiftCardProduct, ProductVariant } from './gift-card-product.ts'

/** What the buyer chose, by id, so that it outlives a reload of the product. */
export interface VariantChoice {
  readonly regionCode: string | null
  readonly variantId: string | null
  readonly amount: string
}

interface ChosenVariant {
  readonly regionCode: string | undefined
  /** All that the region has. */
  readonly variants: readonly ProductVariant[]
  readonly variant: ProductVariant | undefined
  /** The value of a fixed card, else what the buyer typed. */
  readonly amount: string
}

/** Without a choice, the first region and the first card in stock stand in. */
export function chosenVariant(
  { regions, variants: all }: Pick<GiftCardProduct, 'regions' | 'variants'>,
  choice: VariantChoice,
): ChosenVariant {
  // What was chosen earlier may be gone.
  const regionCode = (regions.find(({ code }) => code === choice.regionCode) ?? regions[0])?.code
  const variants = regionCode === undefined ? all : all.filter(({ region }) => region.code === regionCode)
  const variant = variants.find(({ id }) => id === choice.variantId) ?? variants.find(({ inStock }) => inStock)
  return { regionCode, variants, variant, amount: variant?.faceAmount ?? choice.amount }
}
