/*
 * Draws the texts about the offer: description, terms of sale and of refund, days of support and
 * the product's expiry date. All of them live in the draft's texts as strings, the number of days
 * and the date included, and each change goes to editor.write.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { wholeNumberFormatter } from '#ui/fields/input-formatters.ts'
import { Column } from '#ui/layout/Column.tsx'
import { SolarDateField } from '../SolarDateField.tsx'
import { OfferTextField } from './OfferTextField.tsx'
import type { OfferSectionProps } from './offer-editor-state.ts'

/** What buyers read before they buy. */
export function TextsSection({ state, editor }: OfferSectionProps) {
  const copyText = useCopyText()
  // The two fields of terms share their limits, so a change here affects both.
  const terms = { state, editor, keepsDigits: true, minLines: 2, maxLines: 6, maxLength: 3000 }
  // The date field isn't an OfferTextField, so it repeats by hand what that one derives from
  // textKeys: productExpiresOn is written to the draft, but its error is read under
  // product_expires_on.
  return (
    <SectionCard title={copyText('توضیحات و شرایط')}>
      <Column gap={20} padding={{ top: 4 }}>
        <OfferTextField
          {...{ state, editor }}
          name="description"
          label={copyText('توضیحات (اختیاری)')}
          keepsDigits
          minLines={3}
          maxLines={8}
          maxLength={5000}
        />
        <OfferTextField {...terms} name="terms" label={copyText('شرایط فروش (اختیاری)')} />
        <OfferTextField {...terms} name="refundTerms" label={copyText('شرایط بازگشت وجه (اختیاری)')} />
        <OfferTextField
          {...{ state, editor }}
          name="supportDays"
          label={copyText('پشتیبانی پس از فروش (روز، اختیاری)')}
          dir="ltr"
          inputMode="numeric"
          formatters={[wholeNumberFormatter]}
          maxLength={4}
        />
        <SolarDateField
          data-testid="offer-product_expires_on"
          label={copyText('تاریخ انقضای محصول (اختیاری)')}
          value={state.texts.productExpiresOn}
          onChange={(date) => editor.write('productExpiresOn', date)}
          error={state.errors.get('product_expires_on')}
        />
      </Column>
    </SectionCard>
  )
}
