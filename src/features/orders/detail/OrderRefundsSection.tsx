/*
 * Draws one card for each refund of an order, in the order the list arrives: status and long
 * Jalali date on the left-over width, amount at the end. Cards are keyed by their place in the
 * list.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { Icon, RefundIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { TitledSection } from '#ui/rows/TitledSection.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { OrderRefund } from '../order-detail.ts'

export function OrderRefundsSection({ refunds }: { refunds: readonly OrderRefund[] }) {
  const copyText = useCopyText()
  // Comes after the hook, as React needs the same hooks to run in each render, also when a list
  // goes from empty to filled. With no refunds the section title goes too.
  if (refunds.length === 0) return null
  return (
    <TitledSection title={copyText('بازگشت وجه')} icon={RefundIcon}>
      <Column gap={12}>
        {refunds.map(({ amount, statusLabel, createdAt }, index) => (
          <GlowCard key={index}>
            <Row gap={8}>
              <Icon icon={RefundIcon} size={20} color="info" />
              <Text style={{ flex: 1 }}>
                <Facts of={[statusLabel, formatJalaliLongDate(createdAt)]} />
              </Text>
              <MoneyText money={amount} type="heading-6" weight={800} />
            </Row>
          </GlowCard>
        ))}
      </Column>
    </TitledSection>
  )
}
