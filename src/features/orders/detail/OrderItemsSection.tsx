import { Banknote } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { isZeroAmount } from '#ui/format/money.ts'
import { BagIcon, Icon, RefundIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { TitledSection } from '#ui/rows/TitledSection.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { OrderThumbnail } from '../OrderThumbnail.tsx'
import type { OrderDetail } from '../order-detail.ts'

/** What was bought, what it came to, and what was given back. */
export function OrderItemsSection({ order }: { order: OrderDetail }) {
  const copyText = useCopyText()
  const { items, summary, total, refunded } = order
  if (items.length === 0) return null
  return (
    <TitledSection title={copyText('اقلام')} icon={BagIcon}>
      <GlowCard>
        <Column gap={12}>
          {items.map(({ title, quantity, description, subtotal }, index) => (
            <Row key={index} gap={12}>
              <OrderThumbnail family={summary.family} imageUrl={summary.imageUrl} size={50} />
              <Row grow wrap gap={4}>
                <Column grow="7rem" gap={2}>
                  <Text type="heading-6" weight={700}>
                    {quantity >= 2 ? `${title}\u00a0×\u00a0${quantity}` : title}
                  </Text>
                  {description && <Text type="body-3">{description}</Text>}
                </Column>
                <MoneyText money={subtotal} type="heading-6" weight={800} />
              </Row>
            </Row>
          ))}
        </Column>
        <Divider space={[16, 16]} />
        <Row gap={12}>
          <IconBadge icon={Banknote} size={40} />
          <Text type="heading-6" weight={800} style={{ flex: 'none' }}>
            {copyText('جمع کل')}
          </Text>
          <Row grow justify="end">
            <MoneyText money={total} weight={900} />
          </Row>
        </Row>
        {refunded && !isZeroAmount(refunded) && (
          <Row gap={8} padding={{ top: 12 }}>
            <Icon icon={RefundIcon} size={18} color="info" />
            <Text weight={700} color="info" style={{ flex: 'none' }}>
              {copyText('بازگشت داده‌شده')}
            </Text>
            <Row grow justify="end">
              <MoneyText money={refunded} type="heading-6" color="info" />
            </Row>
          </Row>
        )}
      </GlowCard>
    </TitledSection>
  )
}
