/*
 * Lays out one item of an order: its quantity, prices and way of delivery, then a row for each
 * delivered unit, then the seller's terms folded away. The whole order is passed along with the
 * item because the rows need its id and whether its content is withheld. A unit's code is not
 * shown in the row itself but opened in a separate sheet.
 */
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ShowIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SectionCard } from '../parts/SectionCard.tsx'
import type { MarketOrder, MarketOrderItem, MarketOrderUnit } from '../records/market-order.ts'
import { unitStatusLabel } from '../records/unit-status.ts'
import { showUnitContent } from './UnitContentSheet.tsx'

interface MarketOrderItemCardProps {
  order: MarketOrder
  item: MarketOrderItem
}

export function MarketOrderItemCard({ order, item }: MarketOrderItemCardProps) {
  const copyText = useCopyText()
  // An item without units gets no unit column, so its padding does not appear either, and empty or
  // null terms leave out the expander. Any delivery value other than 'instant' is labelled as
  // manual.
  const { title, quantity, unitPrice, total, delivery, units, terms } = item
  return (
    <SectionCard title={title}>
      <LabelValueRow label={copyText('تعداد')}>
        <Text>{quantity}</Text>
      </LabelValueRow>
      <LabelValueRow label={copyText('قیمت هر عدد')}>
        <MoneyText money={unitPrice} type="heading-6" />
      </LabelValueRow>
      <LabelValueRow label={copyText('جمع')}>
        <MoneyText money={total} type="heading-6" />
      </LabelValueRow>
      <LabelValueRow label={copyText('نوع تحویل')}>
        <Text>{copyText(delivery === 'instant' ? 'آنی' : 'دستی')}</Text>
      </LabelValueRow>
      {units.length > 0 && (
        <Column gap={8} padding={{ top: 12, bottom: 8 }}>
          {units.map((unit) => (
            <OrderUnitRow key={unit.id} orderId={order.id} unit={unit} isWithheld={order.withheld} />
          ))}
        </Column>
      )}
      {terms && (
        <Expander title={<Text type="label-1">{copyText('شرایط فروشنده')}</Text>}>
          <Text color="text-secondary" style={{ whiteSpace: 'pre-line' }}>
            {terms}
          </Text>
        </Expander>
      )}
    </SectionCard>
  )
}

interface OrderUnitRowProps {
  orderId: string
  unit: MarketOrderUnit
  /**
   * This comes from the order and not from the unit, so it hides the code button on all rows of
   * the order at once.
   */
  isWithheld: boolean
}

/**
 * The button needs both conditions: a revealable unit in a withheld order still shows its number
 * and status, but gives no way to its code. The unit's index is what the user sees, such as "#2",
 * while its id serves as the React key.
 */
function OrderUnitRow({ orderId, unit, isWithheld }: OrderUnitRowProps) {
  const copyText = useCopyText()
  const container = useContainer()
  return (
    <Row gap={8} style={{ minBlockSize: 48 }} data-testid={`unit-${unit.index}`}>
      <Text type="body-3">#{unit.index}</Text>
      <Text style={{ flex: 1 }}>{copyText(unitStatusLabel(unit))}</Text>
      {unit.revealable && !isWithheld && (
        <AppButton
          variant="secondary"
          fullWidth={false}
          icon={ShowIcon}
          label={copyText('نمایش کد')}
          onPress={() => void showUnitContent(container, orderId, unit)}
        />
      )}
    </Row>
  )
}
