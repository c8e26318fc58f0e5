/*
 * Lets the seller overwrite the stock of one offer by hand. The card keeps the typed digits as its
 * own text and hands them, with the offer it was last rendered with, to `page.saveStock`, which
 * parses the text and compares that offer with a freshly fetched one before it writes.
 * `state.busy` comes back from the page and drives the button's loading look.
 */
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { wholeNumberFormatter } from '#ui/fields/input-formatters.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { shownStock } from '../seller-offer.ts'
import type { OfferPartProps } from './seller-offer-page-state.ts'

/** How many the seller can still deliver by hand. */
export function StockCard({ offer, state, page }: OfferPartProps) {
  const copyText = useCopyText()
  // useState reads its argument for the first render alone, so an offer that loads again while the
  // card stays mounted leaves the typed number untouched.
  const [stock, setStock] = useState(String(shownStock(offer)))
  const { stockReserved } = offer
  return (
    <SectionCard title={copyText('موجودی')}>
      <Column gap={16}>
        <Text color="text-secondary">
          {copyText('تعدادی که می‌توانید تحویل دهید. با هر فروش کم می‌شود؛ صفر یعنی ناموجود.')}
        </Text>
        {stockReserved > 0 && (
          <Text color="warning">
            {`${stockReserved} ${copyText('عدد برای سفارش‌های باز کنار گذاشته شده است؛ موجودی کمتر از این نمی‌شود.')}`}
          </Text>
        )}
        <AppTextField
          data-testid="offer-stock"
          label={copyText('موجودی')}
          value={stock}
          onChange={setStock}
          dir="ltr"
          inputMode="numeric"
          formatters={[wholeNumberFormatter]}
          maxLength={6}
        />
        <AppButton
          data-testid="offer-stock-save"
          label={copyText('ذخیرهٔ موجودی')}
          loading={state.busy}
          onPress={() => void page.saveStock(stock, offer)}
        />
      </Column>
    </SectionCard>
  )
}
