import { TrendingDown, TrendingUp } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { levelNameFor, type SellerLevelInfo } from './seller-level.ts'

/** How a store rose and fell. */
export function LevelHistory({ info }: { info: SellerLevelInfo }) {
  const copyText = useCopyText()
  return (
    <SectionCard title={copyText('تاریخچه')}>
      <Column gap={16}>
        {info.history.map(({ from, to, reason, at }, index) => (
          <Row key={index} gap={8} align="start">
            <Icon icon={to >= from ? TrendingUp : TrendingDown} size={20} color={to >= from ? 'success' : 'danger'} />
            <Column gap={2} grow>
              <Text weight={600}>{`${levelNameFor(info, from)} ← ${levelNameFor(info, to)}`}</Text>
              {reason && <Text color="text-secondary">{reason}</Text>}
              <Text type="body-3" color="text-muted">
                {formatJalaliLongDateTime(at)}
              </Text>
            </Column>
          </Row>
        ))}
      </Column>
    </SectionCard>
  )
}
