import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { OrderAttempt } from '#features/orders/order-attempt.ts'
import type { Quote } from '#features/orders/quote.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import type { GiftCardProduct, ProductVariant } from '../product/gift-card-product.ts'
import { QuoteSheet } from './QuoteSheet.tsx'
import type { QuoteSheetResult } from './quote-sheet-state.ts'

interface QuoteSheetInput {
  product: GiftCardProduct
  quote: Quote
  /** The one that the price was asked for. */
  variant: ProductVariant
  attempt: OrderAttempt
}

/** Shows a price and has it accepted: answers the new order, or that a guest wants to sign in first. */
export const showQuoteSheet = (container: Container, input: QuoteSheetInput) =>
  showUserSheet<QuoteSheetResult>(container, {
    title: copyText('پیش‌فاکتور'),
    build: (finish) => <QuoteSheet {...input} finish={finish} />,
  })
