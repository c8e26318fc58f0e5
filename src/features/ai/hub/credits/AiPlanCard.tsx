import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon, BagIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiPlan } from '../account/ai-account-summary.ts'
import { AllModelsBadge } from './all-models.tsx'
import { PlanHighlightsList } from './PlanHighlightsList.tsx'

interface AiPlanCardProps {
  plan: AiPlan
  isCurrent: boolean
  onBuy: () => void
}

export function AiPlanCard({ plan, isCurrent, onBuy }: AiPlanCardProps) {
  const copyText = useCopyText()
  const { name, badge, description, highlights, monthlyCreditsLabel, periodDays } = plan
  const tellsCredits = monthlyCreditsLabel !== '' && highlights.some((line) => line.includes(monthlyCreditsLabel))
  return (
    <GlowCard padding={{ x: 16, y: 12 }} glow={plan.isFeatured ? 0.7 : 0} data-testid={`ai-plan-${plan.key}`}>
      <Column gap={8}>
        <Row gap={8}>
          <Text type="heading-5" style={{ flex: 1 }}>
            {name}
          </Text>
          {isCurrent ? (
            <TonePill label={copyText('اشتراک فعلی')} tone="success" />
          ) : (
            badge && <TonePill label={badge} tone="accent" />
          )}
        </Row>
        {plan.allModels && <AllModelsBadge />}
        {description && (
          <Text type="body-3" lines={2}>
            {description}
          </Text>
        )}
        {!tellsCredits && (
          <Row gap={4}>
            <Icon icon={AiIcon} size={18} color="readable-accent" />
            <Text>{copyText('{n} اعتبار در هر دوره', { n: monthlyCreditsLabel })}</Text>
          </Row>
        )}
        <PlanHighlightsList highlights={highlights} limit={3} />
      </Column>
      <Divider space={[10, 10]} />
      <Row gap={8}>
        <Row gap={4} wrap grow align="baseline">
          <MoneyText money={plan.price} type="heading-4" />
          {periodDays > 0 && <Text type="body-3">{copyText('برای {n} روز', { n: periodDays })}</Text>}
        </Row>
        <AppButton label={copyText('خرید')} icon={BagIcon} fullWidth={false} onPress={onBuy} />
      </Row>
    </GlowCard>
  )
}
