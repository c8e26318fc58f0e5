/*
 * Shows the description and the usage notes as titled cards, then a callout about buyer
 * protection. A text that is null or empty takes its card and title with it, while the callout
 * appears for every product.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { SecurityIcon } from '#ui/icons.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SectionCard } from '../parts/SectionCard.tsx'
import type { MarketProduct } from '../records/market-product.ts'

/** What there is to read about a product, and what protects its buyers. */
export function ProductTexts({ product: { description, usageNotes } }: { product: MarketProduct }) {
  // Translates the titles and the callout only; description and usageNotes are shown as the
  // product record holds them.
  const copyText = useCopyText()
  return (
    <>
      {description && (
        <SectionCard title={copyText('توضیحات')}>
          <Text lineHeight={1.8}>{description}</Text>
        </SectionCard>
      )}
      {usageNotes && (
        <SectionCard title={copyText('راهنمای استفاده')}>
          <Text lineHeight={1.8}>{usageNotes}</Text>
        </SectionCard>
      )}
      <div style={{ marginBlockStart: 16 }}>
        <CalloutCard
          tone="success"
          icon={SecurityIcon}
          title={copyText('خرید با حفاظت وارنلو')}
          message={copyText(
            'مبلغ تا پایان مهلت بررسی نزد وارنلو می‌ماند. اگر کد کار نکرد، از صفحهٔ سفارش «گزارش مشکل» بزنید تا پرونده بررسی و در صورت حق با شما، مبلغ بازگردانده شود.',
          )}
        />
      </div>
    </>
  )
}
