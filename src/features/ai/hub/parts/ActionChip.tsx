import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

interface ActionChipProps {
  icon: IconDrawing
  label: string
  onPress: () => void
  'data-testid'?: string
}

/** One of several small steps that a result offers. */
export function ActionChip({ icon, label, onPress, 'data-testid': testId }: ActionChipProps) {
  return (
    <GlowCard radius={22} padding={{ x: 14, y: 11 }} label={label} onPress={onPress} data-testid={testId}>
      <Row gap={6} style={{ minBlockSize: 22 }}>
        <Icon icon={icon} size={16} color="readable-accent" />
        <Text type="label-2">{label}</Text>
      </Row>
    </GlowCard>
  )
}
