import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { marketProductLocation } from '#features/market/locations.ts'
import { LinkedValue } from '#features/market/parts/LinkedValue.tsx'
import { ProductPicture } from '#features/market/parts/ProductPicture.tsx'
import { StatusChip } from '#features/market/parts/StatusChip.tsx'
import type { PriceOffer } from '#features/market/records/price-offer.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { CheckIcon, CloseIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './replies.module.css'
import type { Decision } from './replies-repository.ts'

interface ReceivedPriceOfferCardProps {
  priceOffer: PriceOffer
  /** This one is being answered. */
  deciding: boolean
  /** Without it the buttons wait. */
  onDecide: ((decision: Decision) => void) | undefined
}

export function ReceivedPriceOfferCard({ priceOffer, deciding, onDecide }: ReceivedPriceOfferCardProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { id, product, status, quantity, unitPrice, total, listPrice, message, canDecide } = priceOffer
  const { at, expiresAt, acceptedUntil } = priceOffer
  const slug = product?.slug
  return (
    <AppCard padding={16} data-testid={`price-offer-${id}`}>
      <Row gap={12} padding={{ bottom: 8 }}>
        <ProductPicture url={product?.image} size={44} />
        <Row grow wrap gap={8}>
          <Column grow="7rem">
            <LinkedValue onPress={slug ? () => void navigator.push(marketProductLocation(slug)) : undefined}>
              {product?.title || copyText('محصول')}
            </LinkedValue>
          </Column>
          <StatusChip status={status} compact />
        </Row>
      </Row>
      <LabelValueRow label={`${quantity} ${copyText('عدد')} × ${copyText('قیمت پیشنهادی')}`}>
        <MoneyText money={unitPrice} type="heading-6" />
      </LabelValueRow>
      <LabelValueRow label={copyText('جمع')}>
        <MoneyText money={total} color="readable-accent" />
      </LabelValueRow>
      {listPrice && (
        <LabelValueRow label={copyText('قیمت محصول')}>
          <MoneyText money={listPrice} type="heading-6" color="text-secondary" />
        </LabelValueRow>
      )}
      {message?.trim() && <Text className={styles.words}>{message.trim()}</Text>}
      <Column gap={2} padding={{ top: 8 }}>
        {at && <Text type="body-3">{formatJalaliLongDateTime(at)}</Text>}
        {canDecide && expiresAt && (
          <Text type="body-3" color="warning">
            {`${copyText('اعتبار تا')} ${formatJalaliLongDateTime(expiresAt)}`}
          </Text>
        )}
        {acceptedUntil && (
          <Text type="body-3" color="success">
            {`${copyText('خرید با این قیمت تا')} ${formatJalaliLongDateTime(acceptedUntil)}`}
          </Text>
        )}
      </Column>
      {canDecide && (
        <div style={{ marginBlockStart: 12 }}>
          <EqualColumns columns={() => 2} gap={8}>
            <AppButton
              label={copyText('پذیرش')}
              icon={CheckIcon}
              loading={deciding}
              onPress={onDecide && (() => onDecide('accept'))}
            />
            <AppButton
              variant="secondary"
              label={copyText('رد')}
              icon={CloseIcon}
              onPress={onDecide && (() => onDecide('reject'))}
            />
          </EqualColumns>
        </div>
      )}
    </AppCard>
  )
}
