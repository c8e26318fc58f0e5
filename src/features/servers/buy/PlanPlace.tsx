import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { locationText } from '../server-location.ts'
import type { VpsPlan } from '../vps-plan.ts'

/** Where the server stands, and for how long one pays at a time. */
export const PlanPlace = ({ plan }: { plan: VpsPlan }) => (
  <Row gap={8}>
    <Text color="text-secondary" lines={1} style={{ flex: 1 }}>
      {locationText(plan)}
    </Text>
    {plan.periodLabel !== '' && <TonePill tone="info" label={plan.periodLabel} />}
  </Row>
)
