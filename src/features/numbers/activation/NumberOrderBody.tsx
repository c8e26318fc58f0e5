/*
 * Lays out a loaded activation from top to bottom: header, number or withheld notice, status
 * notice, refund and the buttons that apply. The activation decides what is shown, while the page
 * state's values tell whether a cancellation is under way and whether the refund is followed.
 * Cancelling and buying again go to the page object; the order's details open through the
 * navigator.
 */
import { Ban, RotateCcw } from 'lucide-react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { orderLocation } from '#features/orders/locations.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { OrdersIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { NumberActivation } from '../number-activation.ts'
import { ActivationStatusNotice } from './ActivationStatusNotice.tsx'
import { NumberHeaderCard } from './NumberHeaderCard.tsx'
import { NumberInUse } from './NumberInUse.tsx'
import type { NumberOrderProps } from './number-order-page-state.ts'
import { RefundCard } from './RefundCard.tsx'
import { WithheldNumberNotice } from './WithheldNumberNotice.tsx'

export function NumberOrderBody(props: NumberOrderProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { activation, values, page } = props
  const { withheld, isTerminal, awaitingPayment, canCancel, refund, refundPending, orderId } = activation
  // The refund card appears as soon as a refund exists, even before the activation is terminal.
  // Without one it takes both a terminal activation and a pending refund. Buying again needs a
  // terminal activation that isn't withheld, and is the primary button unless the order was
  // completed. The link to the order is left out while payment is awaited, as the payment notice
  // has its own way there.
  return (
    <Column gap={12}>
      <NumberHeaderCard activation={activation} />
      {withheld ? <WithheldNumberNotice /> : <NumberInUse {...props} />}
      <ActivationStatusNotice activation={activation} />
      {(refund || (isTerminal && refundPending)) && (
        <RefundCard activation={activation} isFollowing={values.isFollowing} />
      )}
      <Column gap={8} padding={{ top: 8 }}>
        {canCancel && (
          <AppButton
            data-testid="number-cancel"
            variant="secondary"
            icon={Ban}
            label={copyText('لغو شماره')}
            loading={values.cancelling}
            onPress={() => void page.cancelNumber(activation)}
          />
        )}
        {isTerminal && !withheld && (
          <AppButton
            variant={NumberActivation.isCompleted(activation) ? 'secondary' : 'primary'}
            icon={RotateCcw}
            label={copyText('خرید دوباره')}
            onPress={() => page.buyAgain(activation)}
          />
        )}
        {orderId && !awaitingPayment && (
          <AppButton
            variant="ghost"
            icon={OrdersIcon}
            label={copyText('جزئیات سفارش')}
            onPress={opening(navigator, orderLocation(orderId))}
          />
        )}
      </Column>
    </Column>
  )
}
