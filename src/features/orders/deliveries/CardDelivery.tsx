import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { HideIcon, ShowIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { CopyValueCard } from '#ui/rows/CopyValueCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { DeliveredCard } from '../order-delivery.ts'
import { DeliveryHeading } from './delivery-blocks.tsx'

interface CardDeliveryProps {
  card: DeliveredCard
  isRevealed: boolean
  toggle: () => void
}

/** A bank card, its number and CVV masked until they are asked for. */
export function CardDelivery({ card, isRevealed, toggle }: CardDeliveryProps) {
  const copyText = useCopyText()
  return (
    <Column gap={12}>
      <DeliveryHeading
        title={copyText('مشخصات کارت شما')}
        subtitle={copyText('این مشخصات را فقط در سایت یا فروشگاه مورد نظرتان وارد کنید.')}
      />
      {card.holder && (
        <Text type="heading-6" align="center" dir="ltr">
          {card.holder}
        </Text>
      )}
      <CopyValueCard
        data-testid="delivery-card-number"
        label={copyText('شمارهٔ کارت')}
        value={isRevealed ? card.number : `•••• •••• •••• ${card.last4}`}
        copyButton={isRevealed}
        sensitive
        prominent
      />
      <Row gap={12} align="start">
        <Column grow>
          <CopyValueCard label={copyText('انقضا')} value={card.expiry} />
        </Column>
        <Column grow>
          <CopyValueCard label="CVV" value={isRevealed ? card.cvv : '•••'} copyButton={isRevealed} sensitive />
        </Column>
      </Row>
      <AppButton
        data-testid="delivery-card-toggle"
        variant="ghost"
        label={isRevealed ? copyText('پنهان کردن') : copyText('نمایش کامل')}
        icon={isRevealed ? HideIcon : ShowIcon}
        onPress={toggle}
      />
    </Column>
  )
}
