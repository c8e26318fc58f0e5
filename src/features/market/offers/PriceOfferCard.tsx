import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { CartIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import { Figure } from '../parts/Figure.tsx'
import { ProductPicture } from '../parts/ProductPicture.tsx'
import { StatusChip } from '../parts/StatusChip.tsx'
import { TimeRow } from '../parts/TimeRow.tsx'
import type { PriceOffer } from '../records/price-offer.ts'
import styles from './PriceOfferCard.module.css'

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
    <AppCard padding={12} data-testid={`price-offer-${id}`}>
      <Row gap={12}>
        <ProductPicture url={product?.image} />
        <Row grow wrap gap={8}>
          <Column grow="7rem" gap={2}>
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
      </Row>
      <Divider space={[10, 8]} />
      <div className={styles.prices}>
        <Figure label={copyText('قیمت پیشنهادی هر عدد')}>
          <MoneyText money={unitPrice} type="heading-6" color="readable-accent" />
        </Figure>
        {listPrice && (
          <Figure label={copyText('قیمت محصول')}>
            <MoneyText money={listPrice} type="heading-6" />
          </Figure>
        )}
        <Row gap={8}>
          <Text type="body-3">{copyText('تعداد')}</Text>
          <Text type="heading-6">{quantity}</Text>
        </Row>
        <Row gap={8}>
          <Text type="body-3" style={{ flex: 'none' }}>
            {copyText('جمع')}
          </Text>
          <MoneyText money={total} type="heading-6" />
        </Row>
      </div>
      {term && <TimeRow label={copyText(term.label)} time={term.until} />}
      {message && (
        <Text color="text-secondary" style={{ paddingBlockStart: 4 }}>
          «{message}»
        </Text>
      )}
      {canBuy && offerId !== null && (
        <div style={{ marginBlockStart: 8 }}>
          <PrimaryButton
            data-testid="price-offer-buy"
            height={44}
            icon={CartIcon}
            label={copyText('خرید با این قیمت')}
            loading={isRunning}
            onPress={onBuy}
          />
        </div>
      )}
      {priceOffer.cancellable && (
        <AppButton
          variant="ghost"
          data-testid="price-offer-cancel"
          label={copyText('لغو پیشنهاد')}
          loading={isRunning}
          onPress={onCancel}
        />
      )}
    </AppCard>
  )
}

function termOf({ usable, acceptedUntil, expiresAt, status }: PriceOffer) {
  if (acceptedUntil && usable) return { label: 'قابل استفاده تا', until: acceptedUntil }
  if (expiresAt && status.key === 'pending') return { label: 'مهلت پاسخ', until: expiresAt }
  return undefined
}
