/*
 * Shows one plan as a card in the catalogue, and the whole card leads to the plan's page. The slug
 * ties it together: it names the plan in analytics, in the test id and in the location that is
 * opened. Notes and operating systems appear only if the plan has them, and the foot shows either
 * the price or that the plan is unavailable.
 */
import { analyticsProvider } from '#core/api/providers.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import { serverPlanLocation } from '../locations.ts'
import { canBuy, osFamiliesText, type VpsPlan } from '../vps-plan.ts'
import { PlanPlace } from './PlanPlace.tsx'
import { VpsSpecChips } from './VpsSpecChips.tsx'

export function VpsPlanCard({ plan }: { plan: VpsPlan }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { slug, name, trafficNote, osFamilies, price, unavailableMessage } = plan
  // Not tied to canBuy, so an unavailable plan can still be opened and read. The choice is tracked
  // before the navigation begins, and the result of the push is not waited for. Unlike the header
  // on the plan's page, the card adds no general sentence when unavailableMessage is missing; the
  // pill then stands alone.
  const openVpsPlan = () => {
    container.read(analyticsProvider).track('vps_plan_selected', { plan: slug, source: 'catalogue' })
    void navigator.push(serverPlanLocation(slug))
  }
  return (
    <AppCard data-testid={`plan-${slug}`} onPress={openVpsPlan}>
      <PlanPlace plan={plan} />
      <Text type="heading-5" weight={800} style={{ marginBlock: '8px 12px' }}>
        {name}
      </Text>
      <VpsSpecChips plan={plan} />
      <Column gap={4} padding={{ top: 8 }}>
        {trafficNote && (
          <Text type="body-3" lines={2}>
            {trafficNote}
          </Text>
        )}
        {osFamilies.length > 0 && (
          <Text type="body-3">
            {copyText('سیستم‌عامل: ')}
            {osFamiliesText(plan)}
          </Text>
        )}
      </Column>
      <Divider space={[12, 12]} />
      {canBuy(plan) ? (
        <Row gap={12} justify="between">
          <Text color="text-secondary">{copyText('قیمت')}</Text>
          <MoneyText money={price} type="heading-4" weight={800} color="readable-accent" />
        </Row>
      ) : (
        <Column gap={4} align="start">
          <TonePill tone="danger" label={copyText('ناموجود')} />
          {unavailableMessage && <Text type="body-3">{unavailableMessage}</Text>}
        </Column>
      )}
    </AppCard>
  )
}
