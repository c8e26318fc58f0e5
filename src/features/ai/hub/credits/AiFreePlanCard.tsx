import { readDouble } from '#core/api/json.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { formatCreditsRoundDown } from '#ui/format/numbers.ts'
import { GiftIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiFreePlan } from '../account/ai-account-summary.ts'
import { AllModelsBadge } from './all-models.tsx'
import { PlanHighlightsList } from './PlanHighlightsList.tsx'

interface AiFreePlanCardProps {
  plan: AiFreePlan
  isClaiming: boolean
  /** Only while its credits are still to be fetched. */
  onClaim?: () => void
}

/** What everybody begins with. */
export function AiFreePlanCard({ plan, isClaiming, onClaim }: AiFreePlanCardProps) {
  const copyText = useCopyText()
  return (
    <AppCard padding={16} data-testid="ai-free-plan">
      <Column gap={8}>
        <Row gap={8}>
          <Icon icon={GiftIcon} color="readable-accent" />
          <Text type="heading-5">{plan.name || copyText('رایگان')}</Text>
        </Row>
        {plan.allModels && <AllModelsBadge />}
        {plan.description && <Text type="body-3">{plan.description}</Text>}
        <PlanHighlightsList highlights={plan.highlights} />
        <Row gap={4} wrap align="baseline" padding={{ top: 4, bottom: 4 }}>
          <Text type="heading-4">{copyText('رایگان')}</Text>
          <Text type="body-3">{termsOf(plan, copyText)}</Text>
        </Row>
        {onClaim && (
          <AppButton
            data-testid="ai-free-plan-claim"
            label={copyText('دریافت اعتبار هدیه')}
            icon={GiftIcon}
            loading={isClaiming}
            onPress={onClaim}
          />
        )}
      </Column>
    </AppCard>
  )
}

function termsOf({ credits, creditsLabel, days }: AiFreePlan, copyText: CopyText): string {
  const hasCredits = creditsLabel !== '' || (readDouble(credits) ?? 0) > 0
  return [
    hasCredits && `${creditsLabel || formatCreditsRoundDown(credits)} ${copyText('اعتبار هدیه')}`,
    days > 0 && copyText('تا {n} روز', { n: days }),
  ]
    .filter(Boolean)
    .join('، ')
}
