/*
 * Draws the steps of a sale as an ordered list, each with a dot, a line down to the next one and
 * its text. The state of a step drives all three: the mark in the dot, the look of the line and
 * the colours of the text.
 */
import { useContext } from 'react'
import type { ColorName } from '#ui/colors.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { BonesContext } from '#ui/text/BonesContext.ts'
import { Text } from '#ui/text/Text.tsx'
import type { SaleStep, SaleStepState } from '../sale.ts'
import { SaleStepDot } from './SaleStepDot.tsx'
import styles from './SaleStepList.module.css'

/**
 * The Record type demands a colour for each SaleStepState, so a new state doesn't compile until it
 * has one.
 */
const labelColors: Record<SaleStepState, ColorName> = {
  done: 'text',
  current: 'readable-accent',
  pending: 'text-muted',
  failed: 'danger',
}

/** What happens to a sale one after the other, and how far it has come. */
export function SaleStepList({ steps }: { steps: readonly SaleStep[] }) {
  // While the sale loads, nothing may look done yet.
  const isSample = useContext(BonesContext)
  // Each step is copied with only its state replaced, so the sample itself stays unchanged and its
  // labels and dates still take up their room.
  const shown = isSample ? steps.map((step) => ({ ...step, state: 'pending' as const })) : steps
  // A line belongs to the step above it and counts as done with that step. The last step has none:
  // three steps have two lines.
  return (
    <ol>
      {shown.map((step, index) => (
        <li key={index} className={styles.step}>
          <div className={styles.rail}>
            <SaleStepDot state={step.state} />
            {index < steps.length - 1 && <span className={styles.line} data-done={step.state === 'done'} />}
          </div>
          <SaleStepText step={step} />
        </li>
      ))}
    </ol>
  )
}

function SaleStepText({ step: { label, state, at, description } }: { step: SaleStep }) {
  return (
    <div className={styles.text}>
      <Text weight={state === 'current' ? 800 : 600} color={labelColors[state]}>
        {label}
      </Text>
      {at && (
        <Text type="body-3" color="text-muted">
          {formatJalaliLongDateTime(at)}
        </Text>
      )}
      {description && (
        <Text
          type="body-3"
          color={state === 'pending' ? 'text-muted' : 'text-secondary'}
          style={{ marginBlockStart: 2 }}
        >
          {description}
        </Text>
      )}
    </div>
  )
}
