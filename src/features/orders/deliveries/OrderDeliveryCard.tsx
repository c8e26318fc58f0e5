import { useCopyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { ClockIcon, GlobeIcon, OpenOutsideIcon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CopyValueCard } from '#ui/rows/CopyValueCard.tsx'
import type { OrderDelivery } from '../order-delivery.ts'
import { AccountDelivery } from './AccountDelivery.tsx'
import { CardDelivery } from './CardDelivery.tsx'
import { CodesDelivery } from './CodesDelivery.tsx'
import { DeliveryDetailsBox, DeliveryHeading, DeliveryStatusBlock } from './delivery-blocks.tsx'
import { TransferReceiptView } from './TransferReceiptView.tsx'

interface OrderDeliveryCardProps {
  delivery: OrderDelivery
  orderId: string
  webUrl: string
  isCardRevealed: boolean
  toggleCard: () => void
}

/** One delivered unit, drawn by its kind. What has not come yet, or came without its content, is said to be on its way. */
export function OrderDeliveryCard(props: OrderDeliveryCardProps) {
  const { delivery, orderId, webUrl, isCardRevealed, toggleCard } = props
  const { kind, transfer, codes, details, transactionHash, recipient, card, account } = delivery
  const copyText = useCopyText()
  if (transfer) {
    return (
      <Column gap={12}>
        <DeliveryHeading title={copyText('انتقال به حساب شما')} />
        <TransferReceiptView transfer={transfer} orderId={orderId} />
      </Column>
    )
  }
  if (kind === 'transfer' || kind === 'done') {
    return (
      <DeliveryStatusBlock icon={SuccessIcon} title={copyText('این سفارش تحویل داده شد.')}>
        <DeliveryDetailsBox text={details} />
      </DeliveryStatusBlock>
    )
  }
  if (kind === 'codes' && (codes.length > 0 || details || transactionHash)) return <CodesDelivery delivery={delivery} />
  if (kind === 'recipient') {
    return (
      <DeliveryStatusBlock icon={SuccessIcon} title={copyText('به حساب گیرنده ارسال شد')}>
        {recipient && <CopyValueCard value={recipient} />}
      </DeliveryStatusBlock>
    )
  }
  if (kind === 'card' && card) return <CardDelivery card={card} isRevealed={isCardRevealed} toggle={toggleCard} />
  if (kind === 'account' && account) return <AccountDelivery account={account} details={details} />
  if (kind === 'site_only') {
    return (
      <DeliveryStatusBlock icon={GlobeIcon} title={copyText('جزئیات این مورد فقط در سایت نمایش داده می‌شود.')}>
        <PrimaryButton
          label={copyText('مشاهده در سایت')}
          icon={OpenOutsideIcon}
          onPress={() => void openInAppBrowser(webUrl)}
        />
      </DeliveryStatusBlock>
    )
  }
  return (
    <DeliveryStatusBlock
      icon={ClockIcon}
      title={copyText('اطلاعات تحویل هنوز آماده نیست.')}
      subtitle={copyText('به محض آماده شدن، همین‌جا نمایش داده می‌شود.')}
    />
  )
}
