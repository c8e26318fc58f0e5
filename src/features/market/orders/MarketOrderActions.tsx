/*
 * Renders the buyer's possible next steps for an order as a column of buttons. Which ones appear
 * depends on the flags and the seller slug in the order, while the spinners depend on the page
 * state. Confirming and messaging go through the page object, which is also where their progress
 * flags come from; reporting a problem and reviewing open their own sheets.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ChatIcon, StarIcon, SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { MarketOrder } from '../records/market-order.ts'
import type { MarketOrderPageState } from './market-order-page-state.ts'
import { reportProblemFlow } from './OrderProblemSheet.tsx'
import { showOrderReview } from './OrderReviewSheet.tsx'

interface MarketOrderActionsProps {
  order: MarketOrder
  /**
   * The type is taken from the page class itself, so the flags read here follow any change to that
   * state.
   */
  state: MarketOrderPageState['state']
  page: MarketOrderPageState
}

/** What the server allows the buyer to do now. */
export function MarketOrderActions({ order, state, page }: MarketOrderActionsProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { canConfirm, canDispute, canReview, sellerSlug } = order
  // Returning null keeps the column, with its 20 of top padding, from leaving an empty gap when
  // there is nothing to offer. The four conditions are independent: an order that can be both
  // confirmed and disputed gets two buttons. A new button needs its condition added here too, or
  // it stays hidden whenever the others are absent.
  if (!canConfirm && !canDispute && !canReview && !sellerSlug) return null
  return (
    <Column gap={8} padding={{ top: 20 }}>
      {canConfirm && (
        <AppButton
          icon={SuccessIcon}
          label={copyText('همه‌چیز درست است')}
          loading={state.confirming}
          onPress={() => void page.confirmOrderReceipt(order)}
        />
      )}
      {canDispute && (
        <AppButton
          variant="secondary"
          icon={WarningIcon}
          label={copyText('گزارش مشکل')}
          onPress={() => void reportProblemFlow(container, navigator, order)}
        />
      )}
      {canReview && (
        <AppButton
          variant="ghost"
          icon={StarIcon}
          label={copyText('ثبت نظر دربارهٔ فروشنده')}
          onPress={() => void showOrderReview(container, order.id)}
        />
      )}
      {sellerSlug && (
        <AppButton
          variant="ghost"
          icon={ChatIcon}
          label={copyText('پیام به فروشنده')}
          loading={state.messaging}
          onPress={() => void page.messageSeller(sellerSlug)}
        />
      )}
    </Column>
  )
}
