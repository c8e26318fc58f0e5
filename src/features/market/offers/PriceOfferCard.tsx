import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CartIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import { StatusChip } from '../parts/StatusChip.tsx'
import { TimeRow } from '../parts/TimeRow.tsx'
import type { PriceOffer } from '../records/price-offer.ts'

interface PriceOfferCardProps {
  priceOffer: PriceOffer
  canBuy: boolean
  isRunning: boolean
  onBuy: () => void
  onCancel: () => void
}

/** One price that the user has proposed, and what can be done with it now. */
export function PriceOfferCard({ priceOffer, canBuy, isRunning, onBuy, onCancel }: PriceOfferCardProps) {
  const copyText = useCopyText()
  const { id, status, quantity, unitPrice, total, listPrice, offerId, product, sellerName, message } = priceOffer
  const term = termOf(priceOffer)
  return (
    <AppCard padding={16} data-testid={`price-offer-${id}`}>
      <Row gap={8} align="start">
        <Column grow gap={2}>
          <Text type="heading-6" weight={700} lineHeight={1.5} lines={2}>
            {product?.title ?? offerId}
          </Text>
          {sellerName && (
            <Text type="body-3" color="text-secondary" lines={1}>
              {sellerName}
            </Text>
          )}
        </Column>
        <StatusChip status={status} compact />
      </Row>
      <Divider space={[12, 4]} />
      <LabelValueRow label={copyText('تعداد')}>{quantity}</LabelValueRow>
      <LabelValueRow label={copyText('قیمت پیشنهادی هر عدد')}>
        <MoneyText money={unitPrice} type="heading-6" />
      </LabelValueRow>
      <LabelValueRow label={copyText('جمع')}>
        <MoneyText money={total} type="heading-6" color="readable-accent" />
      </LabelValueRow>
      {listPrice && (
        <LabelValueRow label={copyText('قیمت محصول')}>
          <MoneyText money={listPrice} type="heading-6" />
        </LabelValueRow>
      )}
      {term && <TimeRow label={copyText(term.label)} time={term.until} />}
      {message && (
        <Text color="text-secondary" style={{ paddingBlockStart: 4 }}>
          «{message}»
        </Text>
      )}
      {canBuy && offerId !== null && (
        <div style={{ marginBlockStart: 12 }}>
          <AppButton
            data-testid="price-offer-buy"
            icon={CartIcon}
            label={copyText('خرید با این قیمت')}
            loading={isRunning}
            onPress={onBuy}
          />
        </div>
      )}
      {priceOffer.cancellable && (
        <div style={{ marginBlockStart: 8 }}>
          <AppButton
            variant="ghost"
            data-testid="price-offer-cancel"
            label={copyText('لغو پیشنهاد')}
            loading={isRunning}
            onPress={onCancel}
          />
        </div>
      )}
    </AppCard>
  )
}

function termOf({ usable, acceptedUntil, expiresAt, status }: PriceOffer) {
  if (acceptedUntil && usable) return { label: 'قابل استفاده تا', until: acceptedUntil }
  if (expiresAt && status.key === 'pending') return { label: 'مهلت پاسخ', until: expiresAt }
  return undefined
}
