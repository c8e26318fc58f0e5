import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import type { MarketOrder } from '#features/market/records/market-order.ts'
import { Column } from '#ui/layout/Column.tsx'
import { CopyValueCard } from '#ui/rows/CopyValueCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SellerOrderPageState } from './seller-order-page-state.ts'
import { unitName, unitsOver } from './units-to-deliver.ts'

interface UnsentTextsProps {
  order: MarketOrder
  state: SellerOrderPageState['state']
}

/** Codes that were typed for units which were delivered elsewhere or paid back meanwhile: they are still good. */
export function UnsentTexts({ order, state: { contents, tried, busy } }: UnsentTextsProps) {
  const copyText = useCopyText()
  const unsent = unitsOver(order).flatMap((over) => {
    const { id } = over.unit
    const text = contents.get(id)?.trim()
    const mayBeSent = busy || text === tried?.units[id]
    return text && !mayBeSent ? [{ over, text }] : []
  })
  if (unsent.length === 0) return null
  return (
    <SectionCard title={copyText('فرستاده نشد')}>
      <Column gap={12}>
        <Text color="text-secondary">
          {copyText('این واحدها پیش‌تر تحویل شده‌اند یا پولشان برگشته است. خریدار متن‌های زیر را ندیده است.')}
        </Text>
        {unsent.map(({ over, text }) => (
          <CopyValueCard key={over.unit.id} label={unitName(copyText, order, over)} value={text} sensitive />
        ))}
      </Column>
    </SectionCard>
  )
}
