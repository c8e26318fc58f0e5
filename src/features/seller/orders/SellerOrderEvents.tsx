/*
 * Lists the events of an order, each with a dot, its label and its time, in the order in which
 * they are passed in. The labels are shown as they come, without `copyText`.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import type { MarketOrderEvent } from '#features/market/records/market-order.ts'
import { colorOf } from '#ui/colors.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

/** What has happened with the order so far. */
export function SellerOrderEvents({ events }: { events: readonly MarketOrderEvent[] }) {
  const copyText = useCopyText()
  // No events means no card at all, not an empty one. The return has to stay below the hook,
  // because React expects the same hooks at every render.
  if (events.length === 0) return null
  return (
    <SectionCard title={copyText('رویدادها')}>
      <Column gap={12}>
        {events.map(({ label, at }, index) => (
          <Row key={index} gap={10} align="baseline">
            <span
              style={{ inlineSize: 8, blockSize: 8, borderRadius: '50%', background: colorOf('accent'), flex: 'none' }}
            />
            <Column grow>
              <Text>{label}</Text>
              <Text type="body-3" color="text-secondary">
                {formatJalaliLongDateTime(at)}
              </Text>
            </Column>
          </Row>
        ))}
      </Column>
    </SectionCard>
  )
}
