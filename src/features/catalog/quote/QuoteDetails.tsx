/*
 * Lays out a quote as rows: the product, the item and the quantity, then the entered fields, then
 * the parts of the price. A field whose key is in accountKeys is shown as a whole destination
 * account, any other as a recipient row. Amounts go through AmountRow, which leaves out what is
 * null or zero.
 */
import type { Money } from '#core/api/money.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { Quote } from '#features/orders/quote.ts'
import { isZeroAmount } from '#ui/format/money.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { DestinationAccountCard } from './DestinationAccountCard.tsx'

interface QuoteDetailsProps {
  productName: string
  quote: Quote
  /** The fields that hold the account to charge. */
  accountKeys: readonly string[]
}

/** What the price is for and what it consists of. */
export function QuoteDetails({ productName, quote, accountKeys }: QuoteDetailsProps) {
  const copyText = useCopyText()
  const { label, quantity, faceCurrency, fields, service, rateUnit, atRate, fee } = quote
  // The price per unit and the quantity at that price are shown only next to a service charge.
  // Without one, both rows are left out and the total stands in QuoteTotal.
  const hasService = service !== null && !isZeroAmount(service)
  return (
    <GlowCard>
      <LabelValueRow label={copyText('محصول')}>
        <Text weight={700}>{productName}</Text>
      </LabelValueRow>
      <LabelValueRow label={copyText('مورد')}>
        <Text weight={700}>{label}</Text>
      </LabelValueRow>
      <LabelValueRow label={copyText('مقدار')}>
        <MonoCopyText text={`${quantity} ${faceCurrency}`} />
      </LabelValueRow>
      {[...fields].map(([key, value]) =>
        accountKeys.includes(key) ? (
          <DestinationAccountCard key={key} publicKey={value} />
        ) : (
          <LabelValueRow key={key} label={copyText('گیرنده')}>
            <MonoCopyText text={value} />
          </LabelValueRow>
        ),
      )}
      {hasService && <AmountRow label={copyText('قیمت هر واحد')} money={rateUnit} />}
      {hasService && <AmountRow label={`${wrapLtrRuns(quantity)} x ${copyText('قیمت واحد')}`} money={atRate} />}
      <AmountRow label={copyText('هزینهٔ خدمات و پردازش سفارش')} money={service} />
      <AmountRow label={copyText('کارمزد')} money={fee} />
    </GlowCard>
  )
}

/** Only for what costs something. */
function AmountRow({ label, money }: { label: string; money: Money | null }) {
  // Covers null as well as zero, so the rows above can pass the service charge and the fee without
  // checking them first.
  if (!money || isZeroAmount(money)) return null
  return (
    <LabelValueRow label={label}>
      <MoneyText money={money} type="heading-6" align="end" />
    </LabelValueRow>
  )
}
