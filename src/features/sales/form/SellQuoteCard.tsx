/*
 * Shows the quoted sale with its fee and payout, scrolls itself into view when a quote arrives,
 * and tells how long the price holds; the seconds come from outside, so no timer runs here.
 */
import { useEffect, useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { Quote } from '#features/orders/quote.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { formatCountdown } from '#ui/format/clock.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SaleAmountRows } from '../SaleAmountRows.tsx'

/** What the user gets for the amount, and how long that holds. */
export function SellQuoteCard({ quote, secondsLeft }: { quote: Quote; secondsLeft: number }) {
  const copyText = useCopyText()
  const { quantity, faceCurrency, unitPrice, fee, total } = quote
  // Handed to reveal by the effect below. That depends on quote alone, so the seconds ticking down
  // do not scroll the page again while the same quote object is passed.
  const card = useRef<HTMLDivElement>(null)
  // The button that asks for a quote may be pressed from anywhere in the form.
  useEffect(() => reveal(card.current, 'nearest'), [quote])
  // At 0 seconds the card stays, but its last line asks in the 'danger' colour for a new quote.
  // formatCountdown is given milliseconds, 90 seconds as 90000.
  return (
    <div ref={card} style={{ scrollMarginBlock: 16 }}>
      <AppCard data-testid="sell-price-card">
        <SaleAmountRows
          quantityLabel={copyText('می‌فروشید')}
          quantity={quantity}
          faceCurrency={faceCurrency}
          unitPrice={unitPrice}
          feeLabel={copyText('کارمزد (کسر می‌شود)')}
          fee={fee}
          payout={total}
        />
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
