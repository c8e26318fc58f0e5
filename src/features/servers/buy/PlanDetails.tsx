/*
 * Lays out one plan from top to bottom: header with price, technical data, operating system and
 * delivery. Nothing is kept here; values and onSelectOs are passed through to OsChoices, so the
 * selection stays with the page's state. The operating system part has three forms: radios if the
 * plan lists choices, a line of text if it only names families, and nothing if it has neither.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import { canBuy, osFamiliesText, type VpsPlan } from '../vps-plan.ts'
import { OsChoices } from './OsChoices.tsx'
import { PlanPlace } from './PlanPlace.tsx'
import { PlanSpecs } from './PlanSpecs.tsx'
import type { VpsPlanPageState } from './vps-plan-page-state.ts'

interface PlanDetailsProps {
  plan: VpsPlan
  /**
   * Used by OsChoices alone; a plan without choices is drawn without reading it.
   */
  values: VpsPlanPageState['state']
  onSelectOs: (code: string) => void
}

/**
 * Returns a fragment, so the sections become direct children of whatever holds them and take their
 * spacing from there. A plan with two families but an empty osChoices gets the plain text, with no
 * radio and no call to onSelectOs.
 */
export function PlanDetails({ plan, values, onSelectOs }: PlanDetailsProps) {
  const copyText = useCopyText()
  const { osChoices, osFamilies, trafficNote } = plan
  return (
    <>
      <PlanHeader plan={plan} />
      <SectionTitle title={copyText('مشخصات فنی')} />
      <PlanSpecs plan={plan} />
      {trafficNote && (
        <Text type="body-3" style={{ marginBlockStart: 8 }}>
          {trafficNote}
        </Text>
      )}
      {osChoices.length > 0 ? (
        <OsChoices plan={plan} values={values} onSelect={onSelectOs} />
      ) : (
        osFamilies.length > 0 && (
          <>
            <SectionTitle title={copyText('سیستم‌عامل')} />
            <Text>{osFamiliesText(plan)}</Text>
          </>
        )
      )}
      <SectionTitle title={copyText('تحویل')} />
      <CalloutCard
        tone="accent"
        icon={AiIcon}
        title={copyText('ساخت خودکار پس از پرداخت')}
        message={copyText(
          'بعد از پرداخت، سرور به‌طور خودکار ساخته می‌شود و معمولاً چند دقیقه طول می‌کشد. نشانی IP، نام کاربری و رمز ورود در «سرورهای من» نمایش داده می‌شود و وضعیت آماده‌سازی را همان‌جا می‌بینید.',
        )}
      />
    </>
  )
}

/**
 * Price and notice exclude each other, decided by canBuy, the same test that the page applies to
 * its buy button. A plan that cannot be bought therefore shows no price here. Its own
 * unavailableMessage explains why, and a general sentence stands in when that is null or
 * undefined.
 */
function PlanHeader({ plan }: { plan: VpsPlan }) {
  const copyText = useCopyText()
  const { name, description, periodLabel, price, unavailableMessage } = plan
  return (
    <AppCard>
      <PlanPlace plan={plan} />
      <Text type="heading-4" weight={800} style={{ marginBlockStart: 8 }}>
        {name}
      </Text>
      {description && (
        <Text color="text-secondary" style={{ marginBlockStart: 8 }}>
          {description}
        </Text>
      )}
      <Divider space={[12, 12]} />
      {canBuy(plan) ? (
        <Row gap={12} justify="between">
          <Text color="text-secondary">
            {copyText('قیمت')} {periodLabel}
          </Text>
          <MoneyText money={price} type="heading-4" weight={800} color="readable-accent" />
        </Row>
      ) : (
        <Row gap={8} align="start">
          <TonePill tone="danger" label={copyText('ناموجود')} />
          <Text style={{ flex: 1 }}>{unavailableMessage ?? copyText('این پلن فعلاً قابل خرید نیست.')}</Text>
        </Row>
      )}
    </AppCard>
  )
}
