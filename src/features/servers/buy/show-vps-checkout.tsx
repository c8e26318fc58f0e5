import { copyText } from '#core/theme/copy-text.ts'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { VpsCheckoutSheet } from './VpsCheckoutSheet.tsx'
import type { VpsCheckout, VpsCheckoutResult } from './vps-checkout-sheet-state.ts'

/**
 * Has the user confirm a plan, and orders. The sheet outlives the session: its own call may be the one that learns of
 * its end, and then leads to the sign-in.
 */
export const showVpsCheckout = (checkout: VpsCheckout) =>
  showAppBottomSheet<VpsCheckoutResult>({
    title: copyText('تأیید سفارش'),
    outlivesSession: true,
    build: (finish) => <VpsCheckoutSheet checkout={checkout} finish={finish} />,
  })
