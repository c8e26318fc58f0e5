/*
 * Lists the terms an offer is sold on as rows of label and value, with a link that calls onEdit.
 * Prices go through MoneyText and the rest through TextRow, which takes ready-made strings. Rows
 * for terms that the offer doesn't have are left out.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import { deliveryLabel } from '../delivery-label.ts'
import type { SellerOffer } from '../seller-offer.ts'

interface OfferSaleSummaryProps {
  offer: SellerOffer
  onEdit: () => void
}

/** On which terms it is sold. */
export function OfferSaleSummary({ offer: { offer, sales, productExpiresOn }, onEdit }: OfferSaleSummaryProps) {
  const copyText = useCopyText()
  // This offer is the one nested in the seller's record; sales and the expiry date come from the
  // record around it. Zero support days still make a row, as only null hides it. A tier with
  // minQuantity 10 and discountPercent 5 reads as 5% off from 10 pieces up, and minQuantity is
  // also its React key, so no two tiers may share one.
  const { price, compareAt, deliveryType, etaMinutes, minQuantity, maxQuantity, tiers, supportDays } = offer
  return (
    <SectionCard title={copyText('فروش')} actionLabel={copyText('ویرایش')} onAction={onEdit}>
      <LabelValueRow label={copyText('قیمت')}>
        <MoneyText money={price} type="heading-6" />
      </LabelValueRow>
      {compareAt && (
        <LabelValueRow label={copyText('قیمت پیش از تخفیف')}>
          <MoneyText money={compareAt} type="heading-6" />
        </LabelValueRow>
      )}
      <TextRow label={copyText('تحویل')} value={deliveryLabel(deliveryType, etaMinutes)} />
      <TextRow
        label={copyText('تعداد در هر سفارش')}
        value={`${copyText('از')} ${minQuantity} ${copyText('تا')} ${maxQuantity}`}
      />
      {tiers.map((tier) => (
        <TextRow
          key={tier.minQuantity}
          label={`${copyText('از')} ${tier.minQuantity} ${copyText('عدد به بالا')}`}
          value={`${tier.discountPercent}% ${copyText('تخفیف')}`}
        />
      ))}
      {supportDays !== null && (
        <TextRow label={copyText('پشتیبانی پس از فروش')} value={`${supportDays} ${copyText('روز')}`} />
      )}
      {productExpiresOn && <TextRow label={copyText('انقضای محصول')} value={productExpiresOn} dir="ltr" />}
      <TextRow label={copyText('فروش‌های انجام‌شده')} value={String(sales)} />
    </SectionCard>
  )
}

/**
 * Numbers have to be turned into strings by the caller. The direction is set just for the expiry
 * date, which is shown as it was received and must not be reordered within right-to-left text.
 */
interface TextRowProps {
  label: string
  value: string
  dir?: 'ltr'
}

const TextRow = ({ label, value, dir }: TextRowProps) => (
  <LabelValueRow label={label}>
    <Text dir={dir}>{value}</Text>
  </LabelValueRow>
)
