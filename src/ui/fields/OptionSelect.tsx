import { useId } from 'react'
import { hasLabel } from '#core/api/json.ts'
import { ExpandIcon, Icon } from '#ui/icons.tsx'
import { showAnchoredPopover } from '#ui/overlays/anchored-popover.ts'
import { MenuItem } from '#ui/overlays/MenuItem.tsx'
import { describedBy, FieldFrame, type FieldFrameProps } from './FieldFrame.tsx'
import styles from './OptionSelect.module.css'

interface Option<Key extends string> {
  readonly key: Key
  readonly label: string
}

interface OptionSelectProps<Key extends string> extends Omit<FieldFrameProps, 'id' | 'label' | 'start' | 'end'> {
  label: string
  /** The label is read aloud and stands above the choices, for a field in whose place everybody sees what it is. */
  hidesLabel?: boolean
  options: readonly Option<Key>[]
  /** A key that no option has shows as no choice. */
  selected: string | null | undefined
  /** Also called for the option that is shown already. */
  onSelect: (key: Key) => void
  'data-testid'?: string
}

/** A drop-down field: one of several options, of which only the chosen one takes room. */
export function OptionSelect<Key extends string>(props: OptionSelectProps<Key>) {
  const { label, hidesLabel, options, selected, onSelect, note, error, disabled, 'data-testid': testId } = props
  const id = useId()
  const shown = options.find(({ key }) => key === selected)

  const choose = async (anchor: Element) => {
    const key = await showAnchoredPopover<Key>({
      anchor,
      title: label,
      build: (close) =>
        options
          .filter(hasLabel)
          .map((option) => (
            <MenuItem
              key={option.key}
              label={option.label}
              selected={option === shown}
              data-testid={testId && `${testId}-${option.key}`}
              onPress={() => close(option.key)}
            />
          )),
    })
    if (key !== undefined) onSelect(key)
  }

  return (
    <FieldFrame {...{ id, note, error, disabled }} label={hidesLabel ? undefined : label} filled={shown !== undefined}>
      <button
        type="button"
        id={id}
        data-testid={testId}
        className={styles.select}
        disabled={disabled}
        aria-haspopup="dialog"
        {...(hidesLabel
          ? { 'aria-label': `${label} ${shown?.label ?? ''}` }
          : { 'aria-labelledby': `${id}-label ${id}-value` })}
        aria-describedby={describedBy({ id, error, note })}
        onClick={(event) => void choose(event.currentTarget)}
      >
        <span id={`${id}-value`} className={styles.value}>
          {shown?.label}
        </span>
        <Icon icon={ExpandIcon} size={20} color="text-muted" />
      </button>
    </FieldFrame>
  )
}
