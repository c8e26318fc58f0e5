import type { KitColor } from '#ui/colors.ts'
import { CheckIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

interface SelectChipProps {
  label: string
  /** A selected chip without one shows a check mark. */
  icon?: IconDrawing
  iconColor?: KitColor
  selected: boolean
  disabled?: boolean
  onPress: () => void
  'data-testid'?: string
}

/** One of several to choose from, in a row or strip of them. One without a label is left out. */
export function SelectChip(props: SelectChipProps) {
  const { label, icon, iconColor = 'readable-accent', selected, disabled, onPress, 'data-testid': testId } = props
  if (!label) return null
  const shown = icon ?? (selected ? CheckIcon : undefined)
  return (
    <GlowCard
      data-testid={testId}
      radius={22}
      padding={{ x: 14, y: 11 }}
      glow={selected ? 1 : 0}
      selected={selected}
      label={label}
      disabled={disabled}
      onPress={onPress}
    >
      <Row gap={6} justify="center" style={{ minBlockSize: 22, minInlineSize: 16 }}>
        {shown && <Icon icon={shown} size={16} color={iconColor} />}
        <Text type="label-2" weight={selected ? 800 : 500}>
          {label}
        </Text>
      </Row>
    </GlowCard>
  )
}
