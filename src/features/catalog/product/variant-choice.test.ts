/*
 * Pins down how chosenVariant settles on a region, a card and an amount when the choice is empty,
 * outdated or contradictory. Each row overrides parts of an empty choice.
 */
import { expect, test } from 'vitest'
import { GiftCardProduct } from './gift-card-product.ts'
import { chosenVariant } from './variant-choice.ts'

const variant = (id: string, region: string, rest = {}) => ({ id, region: { code: region }, in_stock: true, ...rest })

/**
 * The first US card is out of stock, GB has no fixed amount and TR has nothing in stock.
 */
const product = GiftCardProduct.fromJson({
  regions: [{ code: 'US' }, { code: 'GB' }, { code: 'TR' }],
  variants: [
    variant('us5', 'US', { in_stock: false, face_amount: 5 }),
    variant('us10', 'US', { face_amount: 10 }),
    variant('gb', 'GB'),
    variant('tr', 'TR', { in_stock: false }),
  ],
})

// A card picked by id is kept even when out of stock, as 'us5' shows. With region GB that id
// matches nothing, so 'gb' stands in and the typed '7' remains because the card has no value of
// its own.
test.each([
  [{}, 'US', 'us10', '10'],
  [{ variantId: 'us5' }, 'US', 'us5', '5'],
  [{ regionCode: 'GB', variantId: 'us5', amount: '7' }, 'GB', 'gb', '7'],
  [{ regionCode: 'TR', amount: '7' }, 'TR', undefined, '7'],
  [{ variantId: 'gone' }, 'US', 'us10', '10'],
  [{ regionCode: 'gone', variantId: 'gone' }, 'US', 'us10', '10'],
])('the choice %j gives %s %s for %s', (choice, regionCode, id, amount) => {
  const chosen = chosenVariant(product, { regionCode: null, variantId: null, amount: '', ...choice })
  expect([chosen.regionCode, chosen.variant?.id, chosen.amount]).toEqual([regionCode, id, amount])
})
