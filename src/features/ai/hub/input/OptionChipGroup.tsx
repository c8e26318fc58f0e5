import { useState } from 'react'
import { measureLater } from '#core/measuring.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showAnchoredPopover } from '#ui/overlays/anchored-popover.ts'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { watchFit } from '#ui/text/watch-fit.ts'
import type { Choice } from '../tools/tool-option.ts'
import styles from './OptionChipGroup.module.css'

/** Stands for the entry without a key. */
const noneValue = 'none'

export interface OptionChipGroupProps<None extends string | undefined> {
  options: readonly Choice[]
  selected: string | null | undefined
  /** Also called for the option that is selected already; with nothing for the entry that `noneLabel` adds. */
  onChange: (key: None extends string ? string | undefined : string) => void
  /** Adds an entry before the others that stands for no choice. */
  noneLabel?: None
  /** Begins the test ids, which end in the options' keys. */
  name: string
  disabled?: boolean
  /** Always chips, though a bar would have room. */
  asChips?: boolean
  /** What is chosen here, for screen readers. */
  label?: string
}

/** One of several options: side by side in a bar where they fit, else as chips. */
export function OptionChipGroup<None extends string | undefined = undefined>(props: OptionChipGroupProps<None>) {
  const { options, selected, noneLabel, name, disabled, asChips = false, label } = props
  const [hasRoom, setHasRoom] = useState(true)
  const entries = [
    ...(noneLabel ? [{ key: undefined, value: noneValue, label: noneLabel as string, description: null }] : []),
    ...options.map(({ key, label, description }) => ({ key, value: key, label, description })),
  ]
  const isFew = !asChips && entries.length >= 2 && entries.length <= 4
  const change = props.onChange as (key: string | undefined) => void

  return (
    <fieldset aria-label={label} className={styles.group}>
      {isFew && <BarRuler labels={entries.map(({ label }) => label)} onMeasured={setHasRoom} />}
      {isFew && hasRoom ? (
        <SegmentedChoice
          name={name}
          items={entries}
          selected={selected ?? noneValue}
          disabled={disabled}
          onSelect={(value) => change(entries.find((entry) => entry.value === value)?.key)}
        />
      ) : (
        <Row wrap gap={8}>
          {entries.map(({ key, value, label, description }) => (
            // biome-ignore lint/a11y/noStaticElementInteractions: the chip is the control, this only hears its long press
            <span
              key={value}
              title={description ?? undefined}
              onContextMenu={(event) => {
                if (!description) return
                event.preventDefault()
                void describe(event.currentTarget, label, description)
              }}
            >
              <SelectChip
                data-testid={`${name}-${value}`}
                label={label}
                selected={key === (selected ?? undefined)}
                disabled={disabled}
                onPress={() => change(key === selected && noneLabel ? undefined : key)}
              />
            </span>
          ))}
        </Row>
      )}
    </fieldset>
  )
}

/** What a long press on a choice tells. */
const describe = (anchor: Element, title: string, description: string) =>
  showAnchoredPopover({ anchor, title, build: () => <Text color="text-secondary">{description}</Text> })

interface BarRulerProps {
  labels: readonly string[]
  onMeasured: (hasRoom: boolean) => void
}

/** Lays the labels out unseen, each as wide as the widest, and tells whether a bar has room for that. */
function BarRuler({ labels, onMeasured }: BarRulerProps) {
  const measure = (ruler: HTMLElement | null) => {
    if (!ruler) return
    const look = () => {
      const hasRoom = (ruler.firstElementChild as HTMLElement).offsetWidth <= ruler.clientWidth
      return () => onMeasured(hasRoom)
    }
    measureLater(look)
    return watchFit(ruler, look)
  }
  return (
    <div ref={measure} aria-hidden className={styles.ruler}>
      <div className={styles.labels}>
        {labels.map((label) => (
          <span key={label}>{label}</span>
        ))}
      </div>
    </div>
  )
}
