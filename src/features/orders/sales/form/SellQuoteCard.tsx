import { useEffect, useRef } from 'react'
import { useCopyText } from '#app/theme/copy-text.ts'
import { wrapLtrRuns } from '#core/api/json.ts'
import type { Quote } from '#features/store/quote/quote.ts'
import { formatCountdown } from '#ui/format/clock.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './form.module.css'
import { reveal } from './reveal.ts'

/** What the user gets for the amount, and how long that holds. */
export function SellQuoteCard({ quote, secondsLeft }: { quote: Quote; secondsLeft: number }) {
  const copyText = useCopyText()
  const { quantity, faceCurrency, unitPrice, fee, total } = quote
  const card = useRef<HTMLDivElement>(null)
  // The button that asks for a quote may be pressed from anywhere in the form.
  useEffect(() => reveal(card.current, 'nearest'), [quote])
  return (
    <div ref={card} style={{ scrollMarginBlock: 16 }}>
      <AppCard data-testid="sell-price-card">
        <LabelValueRow label={copyText('میفروشید')}>
          <MonoCopyText text={`${quantity} ${faceCurrency}`} />
        </LabelValueRow>
        {unitPrice && (
          <LabelValueRow label={copyText('نرخ هر ') + wrapLtrRuns(faceCurrency)}>
            <MoneyText money={unitPrice} type="heading-6" />
          </LabelValueRow>
        )}
        {fee && (
          <LabelValueRow label={copyText('کارمزد (کسر میشود)')}>
            <MoneyText money={fee} type="heading-6" />
          </LabelValueRow>
        )}
        <hr className={styles.divider} />
        <LabelValueRow label={copyText('مبلغ دریافتی شما')}>
          <MoneyText money={total} type="heading-4" weight={800} color="readable-accent" />
        </LabelValueRow>
        <Text
          type="body-3"
          tabular
          color={secondsLeft > 0 ? 'text-muted' : 'danger'}
          style={{ marginBlockStart: 4 }}
          data-testid="sell-quote-countdown"
        >
          {secondsLeft > 0
            ? copyText('این نرخ تا ') + formatCountdown(secondsLeft * 1000) + copyText(' دیگر معتبر است.')
            : copyText('اعتبار این نرخ تمام شد؛ مبلغ دریافتی را دوباره ببینید.')}
        </Text>
      </AppCard>
    </div>
  )
}
