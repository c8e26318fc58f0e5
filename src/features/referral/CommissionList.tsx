import { ArrowDownLeft, BadgePercent } from 'lucide-react'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { Text } from '#ui/text/Text.tsx'
import { referralCommissionsProvider } from './providers.ts'
import { ReferralRow } from './ReferralRow.tsx'
import { commissionStatusTone, type ReferralCommission } from './referral-lists.ts'
import { skeletonCommissions } from './sample-referral.ts'

export function CommissionList() {
  const copyText = useCopyText()
  const container = useContainer()
  return (
    <AsyncValueView
      value={useWatch(referralCommissionsProvider)}
      sample={skeletonCommissions}
      onRetry={() => container.invalidate(referralCommissionsProvider)}
      isEmpty={(commissions) => commissions.length === 0}
      empty={
        <EmptyState
          title={copyText('هنوز کمیسیونی ثبت نشده')}
          message={copyText('با اولین خرید موفق دوستانتان، کمیسیون شما اینجا ثبت می‌شود.')}
          icon={BadgePercent}
        />
      }
    >
      {(commissions) => (
        <Column gap={8}>
          {commissions.map((commission, index) => (
            <CommissionRow key={index} commission={commission} />
          ))}
        </Column>
      )}
    </AsyncValueView>
  )
}

function CommissionRow({ commission }: { commission: ReferralCommission }) {
  const copyText = useCopyText()
  const { orderTail, createdAt, amount, statusLabel } = commission
  return (
    <ReferralRow
      icon={ArrowDownLeft}
      isEarning
      title={
        <Row gap={4}>
          <Text type="heading-6">{copyText('سفارش ')}</Text>
          <MonoCopyText text={orderTail ?? '—'} type="heading-6" />
        </Row>
      }
      details={formatJalaliLongDateTime(createdAt)}
      amount={amount}
      status={{ label: statusLabel, tone: commissionStatusTone(commission) }}
    />
  )
}
