import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { disputeLocation } from '../locations.ts'
import type { MarketDispute } from '../records/market-dispute.ts'
import { DisputeStatusChip } from './DisputeStatusChip.tsx'

export function DisputeCard({ dispute }: { dispute: MarketDispute }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { id, reasonLabel, party, orderId, createdAt } = dispute
  const role = copyText(party === 'seller' ? 'شما فروشنده هستید' : 'شما خریدار هستید')
  return (
    <AppCard data-testid={`dispute-${id}`} padding={16} onPress={() => void navigator.push(disputeLocation(id))}>
      <Row gap={8} align="start" wrap>
        <Column grow="8rem">
          <Text type="heading-6" weight={700}>
            {reasonLabel}
          </Text>
        </Column>
        <DisputeStatusChip dispute={dispute} compact />
      </Row>
      <Text type="body-3" style={{ marginBlockStart: 4 }}>
        {[role, orderId && wrapLtrRuns(orderId), formatJalaliLongDate(createdAt)].filter(Boolean).join('، ')}
      </Text>
    </AppCard>
  )
}
