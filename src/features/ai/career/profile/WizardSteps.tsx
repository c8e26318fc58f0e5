/*
 * Draws the wizard's steps as a row of chips, with a check mark on finished steps and a number on
 * the others. Selection goes by position, while completion goes by key.
 */
import { useEffect, useRef } from 'react'
import { family } from '#core/state/providers.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { CheckIcon, type IconDrawing } from '#ui/icons.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'

interface WizardStepsProps {
  steps: readonly { readonly key: string; readonly label: string }[]
  /** The position of the shown one. */
  current: number
  done: ReadonlySet<string>
  onSelect: (position: number) => void
}

/**
 * React takes a component function made anew during a render for another type and remounts it, so
 * the icon for a number has to stay the same function between renders.
 */
const numberIcon = family(
  (number: number): IconDrawing =>
    ({ className, style }) => (
      <span className={className} style={{ ...style, font: 'var(--type-label-2)' }}>
        {number}
      </span>
    ),
)

/** All steps side by side; users go to any of them. */
export function WizardSteps({ steps, current, done, onSelect }: WizardStepsProps) {
  const strip = useRef<HTMLElement>(null)
  useEffect(() => {
    // The position doubles as a child index, so the chips must remain direct children of the
    // strip's element, with nothing else rendered before them.
    reveal(strip.current?.children[current], 'nearest', 'center')
  }, [current])
  return (
    <div data-testid="wizard-steps">
      <ScrollStrip gap={4} ref={(element) => void (strip.current = element)}>
        {steps.map(({ key, label }, position) => (
          <SelectChip
            key={key}
            label={label}
            icon={done.has(key) ? CheckIcon : numberIcon(position + 1)}
            iconColor={done.has(key) ? 'success' : 'text-muted'}
            selected={position === current}
            onPress={() => onSelect(position)}
            data-testid={`step-${key}`}
          />
        ))}
      </ScrollStrip>
    </div>
  )
}
