import { hasLabel } from '#core/api/json.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './SegmentedChoice.module.css'

interface Segment<Value> {
  value: Value
  label: string
  icon?: IconDrawing
  disabled?: boolean
}

interface SegmentedChoiceProps<Value> {
  items: readonly Segment<Value>[]
  selected: Value
  /** Also called for the one that is selected already. */
  onSelect: (value: Value) => void
  disabled?: boolean
  /** Begins the test ids, which end in the values. */
  name?: string
}

/** A few choices of equal width in one rounded bar. */
export function SegmentedChoice<Value extends string | number | null>(props: SegmentedChoiceProps<Value>) {
  const { items, selected, onSelect, disabled, name = 'segment' } = props
  return (
    <GlowCard radius={999} padding={4}>
      <div className={styles.bar}>
        {items.filter(hasLabel).map(({ value, label, icon, disabled: isOff }) => (
          <button
            key={value}
            type="button"
            data-testid={`${name}-${value}`}
            className={styles.segment}
            aria-pressed={value === selected}
            disabled={disabled || isOff}
            onClick={() => onSelect(value)}
          >
            <span className={styles.content}>
              <Text type="label-2" weight={value === selected ? 800 : 500} lines={1}>
                {label}
              </Text>
              {icon && <Icon icon={icon} size={17} color={value === selected ? 'readable-accent' : 'text-secondary'} />}
            </span>
          </button>
        ))}
      </div>
    </GlowCard>
  )
}
