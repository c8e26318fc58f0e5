/*
 * Sums up delivery, payment and support in three equal cards. The last two are the same for each
 * product; the first depends on how the product is delivered.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { BoltIcon, CardIcon, ClockIcon, Icon, type IconDrawing, SupportIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { GiftCardProduct } from './gift-card-product.ts'

/**
 * Instant delivery is tested first, so hours given for an instant product are ignored. Otherwise
 * 24 hours gives "within 24 hours", while null promises no time and points to the order page. The
 * test is for null, so 0 would count as a given time.
 */
export function DeliveryFactsStrip({ product: { instant, manualSlaHours } }: { product: GiftCardProduct }) {
  const copyText = useCopyText()
  return (
    <EqualColumns columns={() => 3} gap={8}>
      {instant ? (
        <Fact icon={BoltIcon} title={copyText('تحویل آنی')} subtitle={copyText('بلافاصله پس از پرداخت')} />
      ) : manualSlaHours === null ? (
        <Fact icon={ClockIcon} title={copyText('تحویل در وارنلو')} subtitle={copyText('در صفحهٔ سفارش شما')} />
      ) : (
        <Fact
          icon={ClockIcon}
          title={copyText('تحویل تا {n} ساعت', { n: manualSlaHours })}
          subtitle={copyText('پس از پرداخت')}
        />
      )}
      <Fact icon={CardIcon} title={copyText('پرداخت آنلاین')} subtitle={copyText('درگاه بانکی یا کیف پول')} />
      <Fact icon={SupportIcon} title={copyText('پشتیبانی وارنلو')} subtitle={copyText('پیگیری با تیکت')} />
    </EqualColumns>
  )
}

/**
 * Both texts may take two lines, as three cards side by side are narrow on a phone.
 */
function Fact({ icon, title, subtitle }: { icon: IconDrawing; title: string; subtitle: string }) {
  return (
    <GlowCard radius={16} padding={{ x: 6, y: 12 }}>
      <Column align="center" gap={4}>
        <Icon icon={icon} size={22} color="readable-accent" />
        <Text type="label-2" weight={800} align="center" lines={2}>
          {title}
        </Text>
        <Text type="label-3" weight={400} color="text-secondary" align="center" lines={2}>
          {subtitle}
        </Text>
      </Column>
    </GlowCard>
  )
}
