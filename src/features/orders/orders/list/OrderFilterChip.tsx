import { useCopyText } from '#app/theme/copy-text.ts'
import { Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './list.module.css'
import type { OrderFilterChoice } from './order-filters.ts'

interface OrderFilterChipProps {
  choice: Pick<OrderFilterChoice, 'label' | 'icon'>
  selected: boolean
  onPress: () => void
  'data-testid': string
}

export function OrderFilterChip({ choice, selected, onPress, 'data-testid': testId }: OrderFilterChipProps) {
  const copyText = useCopyText()
  const label = copyText(choice.label)
  return (
    <div className={styles.chip}>
      <GlowCard
        data-testid={testId}
        radius={999}
        padding={{ x: 14, y: 9 }}
        glow={selected ? 1 : 0}
        label={label}
        selected={selected}
        onPress={onPress}
      >
        <Row gap={6}>
          <Icon icon={choice.icon} size={16} color={selected ? 'accent' : 'readable-accent'} />
          <Text type="label-2" weight={selected ? 800 : 500}>
            {label}
          </Text>
        </Row>
      </GlowCard>
    </div>
  )
}
