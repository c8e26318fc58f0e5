import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { BagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiAccountSummary } from '../account/ai-account-summary.ts'
import { AiCreditPackageCard } from './AiCreditPackageCard.tsx'
import { AiCreditsPanel } from './AiCreditsPanel.tsx'
import { AiFreePlanCard } from './AiFreePlanCard.tsx'
import { AiPlanCard } from './AiPlanCard.tsx'
import { AiSubscriptionCard } from './AiSubscriptionCard.tsx'
import { AiPurchaseItem } from './ai-purchase-item.ts'
import { AllModelsNote } from './all-models.tsx'
import { openAiPurchaseSheet } from './open-ai-purchase-sheet.tsx'

interface AiAccountSectionsProps {
  account: AiAccountSummary
  isClaiming: boolean
  onClaim: () => void
  returnTag?: string
}

export function AiAccountSections({ account, isClaiming, onClaim, returnTag }: AiAccountSectionsProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { credits, subscription, nextSubscriptions, plans, packages, freePlan, welcomeBonus, allModelsNote } = account
  const currentPlan = subscription?.entitled ? subscription.planKey : null
  const buy = (item: AiPurchaseItem) => void openAiPurchaseSheet(container, navigator, item, { returnTag })
  const hasPlans = plans.length > 0 || freePlan !== null
  return (
    <>
      <Column gap={12}>
        <AiCreditsPanel credits={credits} />
        {subscription && <AiSubscriptionCard subscription={subscription} />}
        {nextSubscriptions.map((next, index) => (
          <AiSubscriptionCard key={index} subscription={next} />
        ))}
      </Column>
      {hasPlans && (
        <section>
          <SectionTitle title={copyText('اشتراک‌ها')} padding={{ top: 20, bottom: 8 }} />
          <Column gap={12}>
            {allModelsNote && <AllModelsNote note={allModelsNote} />}
            {freePlan && (
              <AiFreePlanCard
                plan={freePlan}
                isClaiming={isClaiming}
                onClaim={welcomeBonus.available ? onClaim : undefined}
              />
            )}
            {plans.map((plan) => (
              <AiPlanCard
                key={plan.key}
                plan={plan}
                isCurrent={plan.key === currentPlan}
                onBuy={() => buy(AiPurchaseItem.fromPlan(plan))}
              />
            ))}
          </Column>
        </section>
      )}
      {packages.length > 0 && (
        <section>
          <SectionTitle title={copyText('بسته‌های اعتبار')} padding={{ top: 28, bottom: 8 }} />
          <Column gap={12}>
            {packages.map((offer) => (
              <AiCreditPackageCard key={offer.key} offer={offer} onBuy={() => buy(AiPurchaseItem.fromPackage(offer))} />
            ))}
          </Column>
        </section>
      )}
      {!hasPlans && packages.length === 0 && (
        <Column padding={{ top: 20 }}>
          <EmptyState
            title={copyText('فعلاً طرحی برای خرید نیست')}
            message={copyText('به‌زودی بسته‌ها و اشتراک‌های تازه اینجا قرار می‌گیرند.')}
            icon={BagIcon}
          />
        </Column>
      )}
      <Text type="body-3" color="text-muted" onPage style={{ marginBlockStart: 24 }}>
        {copyText(
          'اعتبار بر اساس مصرف واقعی هر درخواست کسر می‌شود. اعتبار اشتراک در هر دوره شارژ می‌شود و اعتبار خریداری‌شده جداگانه نگه داشته می‌شود.',
        )}
      </Text>
    </>
  )
}
