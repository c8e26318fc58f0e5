/*
 * Draws the price, the choice between instant and manual delivery, and the delivery time when
 * delivery is manual. The draft's delivery type drives the note and the time field, while the
 * category can rule out instant delivery. Delivery can be chosen only for a new offer; on an
 * existing one the choice is disabled and the note says why.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { amountInputFormatter, wholeNumberFormatter } from '#ui/fields/input-formatters.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { OfferTextField } from './OfferTextField.tsx'
import type { OfferSectionProps } from './offer-editor-state.ts'

/** What one unit costs, and how it reaches the buyer. */
export function PriceSection({ formData, offer, state, editor }: OfferSectionProps) {
  const copyText = useCopyText()
  const { deliveryType, category, saving } = state
  // The category is null until one is chosen, and draftOfOffer leaves it null for an existing
  // offer, so in both cases the note follows the delivery type alone.
  const isManualOnly = category?.manualOnly ?? false
  // The limit comes in hours, but the seller types minutes: 48 hours are announced as 2880
  // minutes. checkOffer multiplies by 60 as well, and the two must stay equal.
  const maxHours = formData.manualDeliveryMaxHours
  // The category's restriction is tested first, because it explains why instant delivery can't be
  // picked, whatever type is selected.
  const deliveryNote = isManualOnly
    ? copyText('این دسته فقط با تحویل دستی فروخته می‌شود.')
    : deliveryType === 'instant'
      ? copyText('کدها را پس از انتشار محصول اضافه می‌کنید و بلافاصله پس از پرداخت به خریدار تحویل می‌شوند.')
      : copyText('پس از هر سفارش، خودتان کالا را در مهلت اعلام‌شده تحویل می‌دهید.')
  // The time field exists only for manual delivery, and checkOffer tests the minutes only then, so
  // a hidden field can't block saving.
  return (
    <SectionCard title={copyText('قیمت و تحویل')}>
      <Column gap={16}>
        <OfferTextField
          {...{ state, editor }}
          name="price"
          label={copyText('قیمت هر عدد (تومان)')}
          hint="1,100,000"
          note={copyText('مبلغی که خریدار می‌پردازد؛ کارمزد وارنلو از آن کسر می‌شود.')}
          dir="ltr"
          inputMode="numeric"
          formatters={[amountInputFormatter]}
        />
        <Text type="heading-6">{copyText('روش تحویل')}</Text>
        <SegmentedChoice
          name="offer-delivery"
          items={[
            { value: 'instant', label: copyText('آنی (کد)'), disabled: isManualOnly },
            { value: 'manual', label: copyText('دستی') },
          ]}
          selected={deliveryType}
          onSelect={(type) => editor.choose({ deliveryType: type })}
          disabled={offer !== null || saving}
        />
        <Text type="body-3" color="text-secondary">
          {deliveryNote} {offer && copyText('روش تحویل محصول پس از ثبت تغییر نمی‌کند.')}
        </Text>
        {deliveryType === 'manual' && (
          <OfferTextField
            {...{ state, editor }}
            name="etaMinutes"
            label={copyText('زمان تحویل (دقیقه)')}
            hint="30"
            note={`${copyText('حداکثر')} ${maxHours * 60} ${copyText('دقیقه')} (${maxHours} ${copyText('ساعت')})`}
            dir="ltr"
            inputMode="numeric"
            formatters={[wholeNumberFormatter]}
            maxLength={5}
          />
        )}
      </Column>
    </SectionCard>
  )
}
