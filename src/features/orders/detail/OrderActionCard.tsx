import { Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { OrderAction } from '../order-detail.ts'
import { orderActionIcon } from '../order-icons.ts'

/** An action beside the main ones. */
export function OrderActionCard({ action, onPress }: { action: OrderAction; onPress: () => void }) {
  const icon = orderActionIcon(action.key)
  const color = action.style === 'danger' ? 'danger' : 'text'
  return (
    <GlowCard label={action.label} onPress={onPress} padding={14}>
      <Row gap={8} justify="center">
        {icon && <Icon icon={icon} size={20} color={color} />}
        <Text type="heading-6" weight={800} color={color}>
          {action.label}
        </Text>
      </Row>
    </GlowCard>
  )
}
