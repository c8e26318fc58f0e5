import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { CrownIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiSubscriptionStatus } from '../account/ai-account-summary.ts'

const statusLabels = new Map<string, readonly [label: string, tone: string]>([
  ['active', ['فعال', 'success']],
  ['scheduled', ['در نوبت', 'neutral']],
  ['pending', ['در انتظار پرداخت', 'warning']],
  ['past_due', ['در انتظار تمدید', 'warning']],
  ['cancelled', ['لغوشده', 'neutral']],
  ['expired', ['منقضی‌شده', 'neutral']],
  ['suspended', ['معلق', 'danger']],
])

function aiSubscriptionStatusLabel({ status, entitled }: AiSubscriptionStatus): readonly [label: string, tone: string] {
  if (status === 'active' && !entitled) return ['در انتظار دورهٔ جدید', 'warning']
  return statusLabels.get(status) ?? [status, 'neutral']
}

export function AiSubscriptionCard({ subscription }: { subscription: AiSubscriptionStatus }) {
  const copyText = useCopyText()
  const [label, tone] = aiSubscriptionStatusLabel(subscription)
  const { plan, planKey, entitled, startsAt, periodEnd, endsAt } = subscription
  return (
    <AppCard padding={16} data-testid={`ai-subscription-${planKey}`}>
      <Row gap={8}>
        <Icon icon={CrownIcon} color="readable-accent" />
        <Text type="heading-5" style={{ flex: 1 }}>
          {plan ?? copyText('اشتراک')}
        </Text>
        <ToneChip label={copyText(label)} tone={tone} />
      </Row>
      {startsAt && (
        <LabelValueRow label={copyText('شروع دوره')}>
          <Text>{formatJalaliLongDate(startsAt)}</Text>
        </LabelValueRow>
      )}
      {periodEnd && (
        <LabelValueRow label={copyText(entitled ? 'پایان دورهٔ فعلی' : 'پایان دوره')}>
          <Text>{formatJalaliLongDate(periodEnd)}</Text>
        </LabelValueRow>
      )}
      {endsAt && (
        <LabelValueRow label={copyText('پایان اشتراک')}>
          <Text>{formatJalaliLongDate(endsAt)}</Text>
        </LabelValueRow>
      )}
    </AppCard>
  )
}
