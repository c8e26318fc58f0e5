/*
 * Marks the state of one step: a pulse, a check or a cross, and otherwise, as for a pending step,
 * a dot with nothing inside.
 */
import { PulseDot } from '#ui/effects/PulseDot.tsx'
import { CheckIcon, CloseIcon, Icon } from '#ui/icons.tsx'
import type { SaleStepState } from '../sale.ts'
import styles from './SaleStepList.module.css'

export function SaleStepDot({ state }: { state: SaleStepState }) {
  // A state without a class in the stylesheet adds nothing, instead of the word "undefined".
  return (
    <span className={`${styles.dot} ${styles[state] ?? ''}`} data-testid={`sale-step-${state}`}>
      {state === 'current' && <PulseDot />}
      {state === 'done' && <Icon icon={CheckIcon} size={16} />}
      {state === 'failed' && <Icon icon={CloseIcon} size={16} />}
    </span>
  )
}
