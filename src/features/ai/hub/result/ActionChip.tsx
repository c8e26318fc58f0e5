import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

interface ActionChipProps {
  icon: IconDrawing
  label: string
  onPress: () => void
  disabled?: boolean
  /** What it has started still runs. */
  busy?: boolean
  /** It takes something away. */
  danger?: boolean
  'data-testid'?: string
}

/** One of several small steps that a result offers. */
export function ActionChip(props: ActionChipProps) {
  const { icon, label, onPress, disabled, busy = false, danger, 'data-testid': testId } = props
  const ownColor = disabled ? 'text-muted' : danger && 'danger'
  return (
    <GlowCard
      radius={22}
      padding={{ x: 14, y: 11 }}
      label={label}
      onPress={onPress}
      disabled={disabled}
      data-testid={testId}
    >
      <Row gap={6} style={{ minBlockSize: 22 }}>
        {busy ? <Spinner size={16} stroke={2} /> : <Icon icon={icon} size={16} color={ownColor || 'readable-accent'} />}
        <Text type="label-2" color={ownColor || undefined}>
          {label}
        </Text>
      </Row>
    </GlowCard>
  )
}
