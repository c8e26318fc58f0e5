/*
 * Shows the price of one unit of the card's currency, with a note that the exact payout, after the
 * fee, is shown before the sale is placed.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SellConfig } from '../sell-config.ts'

/** What one unit brings, before the user asks for an amount. */
export function SellRateCard({ sell: { unitPrice, faceCurrency } }: { sell: SellConfig }) {
  const copyText = useCopyText()
  // With no unit price in the configuration the card is left out whole, margin included, rather
  // than shown with a blank rate.
  if (!unitPrice) return null
  return (
    <div style={{ marginBlockStart: 16 }}>
      <AppCard>
        <LabelValueRow label={copyText('نرخ هر ') + wrapLtrRuns(faceCurrency)}>
          <MoneyText money={unitPrice} weight={800} color="readable-accent" />
        </LabelValueRow>
        <Text type="body-3" color="text-muted">
          {copyText('مبلغ دقیق دریافتی شما، پس از کسر کارمزد، پیش از ثبت درخواست نشان داده می‌شود.')}
        </Text>
      </AppCard>
    </div>
  )
}
