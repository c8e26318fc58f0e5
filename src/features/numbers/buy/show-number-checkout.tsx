import { copyText } from '#core/theme/copy-text.ts'
import type { CheckoutResult } from '#features/orders/checkout-sheet-state.ts'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { type NumberCheckout, NumberCheckoutSheet } from './NumberCheckoutSheet.tsx'

/**
 * Has the user confirm a service and a country, and orders. The sheet outlives the session: its own call may be the one
 * that learns of its end, and then leads to the sign-in.
 */
export const showNumberCheckout = (checkout: NumberCheckout) =>
  showAppBottomSheet<CheckoutResult>({
    title: copyText('خرید شمارهٔ مجازی'),
    outlivesSession: true,
    build: (finish) => <NumberCheckoutSheet {...checkout} finish={finish} />,
  })
