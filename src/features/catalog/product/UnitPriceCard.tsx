import type { Money } from '#core/api/money.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { isZeroAmount } from '#ui/format/money.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { GiftCardProduct } from './gift-card-product.ts'

/** What one unit costs, where any number of them can be bought. */
export function UnitPriceCard({ product }: { product: GiftCardProduct }) {
  const copyText = useCopyText()
  const { unitLabel, unitPrice, servicePerUnit, payablePerUnit } = product
  if (!unitLabel || !payablePerUnit) return null
  const hasService = servicePerUnit !== null && !isZeroAmount(servicePerUnit)
  return (
    <div style={{ marginBlockStart: 16 }}>
      <GlowCard glow={1}>
        {hasService ? (
          <>
            <PriceRow label={unitLabel} money={unitPrice} />
            <PriceRow label={copyText('هزینهٔ خدمات و پردازش سفارش')} money={servicePerUnit} />
            <Divider space={[4, 4]} />
            <PriceRow label={copyText('جمع هر واحد (قابل پرداخت)')} money={payablePerUnit} isTotal />
          </>
        ) : (
          <PriceRow label={unitLabel} money={payablePerUnit} isTotal />
        )}
        <Text type="body-3" color="text-muted" style={{ marginBlockStart: 4 }}>
          {copyText('مبلغ نهایی برای مقدار انتخابی، پیش از پرداخت با همین جزئیات نشان داده می‌شود.')}
        </Text>
      </GlowCard>
    </div>
  )
}

function PriceRow({ label, money, isTotal = false }: { label: string; money: Money | null; isTotal?: boolean }) {
  return (
    <Row gap={8} padding={{ y: 4 }}>
      <Column grow>
        <Text weight={isTotal ? 800 : 400} color={isTotal ? 'text' : 'text-secondary'}>
          {label}
        </Text>
      </Column>
      <MoneyText
        money={money}
        type={isTotal ? 'heading-5' : 'heading-6'}
        weight={isTotal ? 800 : 600}
        color={isTotal ? 'readable-accent' : 'text'}
      />
    </Row>
  )
}
