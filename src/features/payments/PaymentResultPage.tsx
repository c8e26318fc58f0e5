import type { ReactNode } from 'react'
import { PerSession } from '#core/api/session/PerSession.tsx'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { stripNonAlphanumeric } from '#ui/format/digits.ts'
import { CloseIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { AmbientBackdrop } from '#ui/surfaces/AmbientBackdrop.tsx'
import { otherWay } from './locations.ts'
import { PaymentResultView } from './PaymentResultView.tsx'
import { hasBought, type PaymentRecord, wentToWallet } from './payment-record.ts'
import { PaymentResultState } from './payment-result-state.ts'

export interface PaymentResultPageProps {
  paymentId: string
  /** Where an order is shown, or its payment opens at once. */
  orderLocation: (orderId: string, options?: { pays: boolean }) => string
  /** Where this amount can be paid into the wallet, in tomans. */
  topUpLocation: (toman: string) => string
  /** The way to what an order has brought, once that is there. */
  renderBought: (orderId: string) => ReactNode
  /** Where a paid user goes back to, when another page waits for the payment. */
  returnLabel?: string
}

/** How a payment went, or that the bank has not said yet. */
export const PaymentResultPage = (props: PaymentResultPageProps) => (
  <PerSession>
    <PaymentResult {...props} />
  </PerSession>
)

function PaymentResult({ paymentId, orderLocation, topUpLocation, renderBought, returnLabel }: PaymentResultPageProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const container = useContainer()
  const [{ payment, error }, result] = useNotifier(() => new PaymentResultState(container, paymentId))

  const goHome = () => navigator.replace('/home')
  const leave = returnLabel === undefined ? goHome : () => navigator.pop()
  const payOtherwise = (orderId: string) => {
    result.giveUp()
    // Whoever waits for the payment lets the user choose again.
    if (returnLabel !== undefined) return navigator.pop(otherWay)
    // The order may lie beneath; one page of it is enough.
    navigator.keepPages(({ path }) => path !== orderLocation(orderId))
    navigator.replaceTop(orderLocation(orderId, { pays: true }))
  }
  const actions = (payment: PaymentRecord) => {
    const { outcome, orderId } = payment
    const isInWallet = wentToWallet(payment)
    if (returnLabel !== undefined) {
      const label = outcome === 'success' && !isInWallet ? returnLabel : copyText('بازگشت')
      return { primary: { label, onPress: leave } }
    }
    if (isInWallet) {
      return {
        primary: { label: copyText('مشاهدهٔ کیف پول'), onPress: () => navigator.replace('/wallet') },
        secondary: { label: copyText('بازگشت به خانه'), onPress: goHome },
      }
    }
    if (outcome === 'failed' && !orderId) {
      const again = topUpLocation(stripNonAlphanumeric(payment.amount.formatted))
      return {
        primary: { label: copyText('تلاش دوباره'), onPress: () => navigator.replaceTop(again) },
        secondary: { label: copyText('بازگشت به خانه'), onPress: goHome },
      }
    }
    const isSettled = outcome === 'success' || outcome === 'failed'
    return {
      primary: orderId
        ? {
            label: copyText('مشاهدهٔ سفارش'),
            onPress: () => navigator.replace(orderLocation(orderId)),
          }
        : { label: copyText('بازگشت'), onPress: goHome },
      secondary: isSettled
        ? { label: copyText('بازگشت به خانه'), onPress: goHome }
        : { label: copyText('بررسی دوباره'), onPress: () => result.checkAgain() },
    }
  }

  return (
    <AmbientBackdrop>
      <PageFrame leading={<IconButton icon={CloseIcon} label={copyText('بستن')} onPress={leave} />} maxWidth={520}>
        <Column grow justify="center">
          {payment ? (
            <PaymentResultView
              payment={payment}
              {...actions(payment)}
              bought={returnLabel === undefined && hasBought(payment) && renderBought(payment.orderId!)}
              onToBank={() => void result.returnToBank()}
              onOtherWay={payment.orderId ? () => payOtherwise(payment.orderId!) : undefined}
            />
          ) : error === undefined ? (
            <Column align="center">
              <Spinner size={36} />
            </Column>
          ) : (
            <ErrorStateView
              error={error}
              onRetry={() => void result.checkPayment()}
              elsewhere={
                returnLabel === undefined ? { label: copyText('بازگشت به خانه'), location: '/home' } : undefined
              }
            />
          )}
        </Column>
      </PageFrame>
    </AmbientBackdrop>
  )
}
