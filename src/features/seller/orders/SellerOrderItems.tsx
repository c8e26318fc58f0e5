/*
 * Shows what was ordered: for each item its title, quantity, prices, way of delivery and a chip
 * for each of its units. `SellerOrderItems` lays out the card and the dividers, while `OrderItem`
 * fills in one item and leaves out the rows for which it has no value.
 */
import { Fragment } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import type { MarketOrderItem, MarketOrderUnit } from '#features/market/records/market-order.ts'
import { unitStatusLabel } from '#features/market/records/unit-status.ts'
import { Row } from '#ui/layout/Row.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'

/**
 * An item is keyed by the id of its first unit, or by its position if it has no units. The divider
 * stands before each item but the first, so none trails at the end.
 */
export function SellerOrderItems({ items }: { items: readonly MarketOrderItem[] }) {
  const copyText = useCopyText()
  return (
    <SectionCard title={copyText('اقلام')}>
      {items.map((item, index) => (
        <Fragment key={item.units[0]?.id ?? index}>
          {index > 0 && <Divider />}
          <OrderItem item={item} />
        </Fragment>
      ))}
    </SectionCard>
  )
}

/**
 * A replaced unit counts as a success like a delivered one. A status that is not listed here falls
 * back to 'warning' where the chips are drawn, so a new status shows up as something to look at
 * until it gets its own tone.
 */
const unitTones = new Map([
  ['delivered', 'success'],
  ['replaced', 'success'],
  ['refunded', 'danger'],
  ['cancelled', 'neutral'],
])

/**
 * Any `delivery` other than 'instant' is shown as manual, so a further kind would need its own
 * label here.
 */
function OrderItem({ item: { title, quantity, unitPrice, total, delivery, units } }: { item: MarketOrderItem }) {
  const copyText = useCopyText()
  // The text for a chip: the unit with index 2 reads «واحد 2، » followed by the label of its
  // status.
  const describe = (unit: MarketOrderUnit) => `${copyText('واحد')} ${unit.index}، ${copyText(unitStatusLabel(unit))}`
  return (
    <>
      <Text type="heading-6" weight={700}>
        {title}
      </Text>
      <LabelValueRow label={copyText('تعداد')}>
        <Text>{quantity}</Text>
      </LabelValueRow>
      {unitPrice && (
        <LabelValueRow label={copyText('قیمت هر عدد')}>
          <MoneyText money={unitPrice} type="heading-6" />
        </LabelValueRow>
      )}
      {total && (
        <LabelValueRow label={copyText('جمع')}>
          <MoneyText money={total} type="heading-6" />
        </LabelValueRow>
      )}
      <LabelValueRow label={copyText('تحویل')}>
        <Text>{copyText(delivery === 'instant' ? 'آنی' : 'دستی')}</Text>
      </LabelValueRow>
      {units.length > 0 && (
        <Row gap={8} wrap padding={{ y: 8 }}>
          {units.map((unit) => (
            <ToneChip key={unit.id} label={describe(unit)} tone={unitTones.get(unit.status) ?? 'warning'} compact />
          ))}
        </Row>
      )}
    </>
  )
}
