import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { marketOrderLocation } from '../locations.ts'
import { LinkedValue } from '../parts/LinkedValue.tsx'
import { TimeRow } from '../parts/TimeRow.tsx'
import type { MarketDispute } from '../records/market-dispute.ts'
import { DisputeStatusChip } from './DisputeStatusChip.tsx'

export function DisputeSummary({ dispute }: { dispute: MarketDispute }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { id, reasonLabel, party, amount, orderId, sellerDeadlineAt, open } = dispute
  const isSeller = party === 'seller'
  return (
    <AppCard padding={16} data-testid="dispute-summary">
      <Column gap={8} padding={{ bottom: 12 }}>
        <Row gap={8} align="start">
          <Text as="h2" type="heading-5" weight={800} style={{ flex: 1 }}>
            {reasonLabel}
          </Text>
          <DisputeStatusChip dispute={dispute} />
        </Row>
        {open && <Text color="text-secondary">{copyText('سهم فروشنده تا روشن شدن پرونده مسدود می‌ماند.')}</Text>}
      </Column>
      <LabelValueRow label={copyText('شمارهٔ پرونده')}>
        <MonoCopyText text={id} copyable />
      </LabelValueRow>
      <LabelValueRow label={copyText('نقش شما')}>
        <Text>{copyText(isSeller ? 'فروشنده' : 'خریدار')}</Text>
      </LabelValueRow>
      {amount && (
        <LabelValueRow label={copyText('مبلغ مورد اختلاف')}>
          <MoneyText money={amount} type="heading-6" />
        </LabelValueRow>
      )}
      {orderId && (
        <LabelValueRow label={copyText('سفارش')}>
          <LinkedValue dir="ltr" onPress={() => void navigator.push(marketOrderLocation(orderId, isSeller))}>
            {orderId}
          </LinkedValue>
        </LabelValueRow>
      )}
      {sellerDeadlineAt && open && <TimeRow label={copyText('مهلت پاسخ فروشنده')} time={sellerDeadlineAt} />}
    </AppCard>
  )
}
