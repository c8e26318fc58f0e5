import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { type MenuAction, showActionMenu } from '#ui/overlays/show-action-menu.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import styles from './ResultBar.module.css'

export interface ResultStep {
  readonly icon: IconDrawing
  /** One short word. */
  readonly label: string
  /** Without it, and without a menu, the button is disabled. */
  readonly onPress?: () => void
  /** Several things behind one button. */
  readonly menu?: readonly (MenuAction | false)[]
  readonly 'data-testid'?: string
}

interface ResultBarProps {
  /** What most people come for. */
  main: ResultStep
  /** At most four. */
  steps: readonly (ResultStep | false | undefined)[]
}

/** What is done to a result, in sight for as long as any of that is. The last thing of what it belongs to. */
export function ResultBar({ main, steps }: ResultBarProps) {
  return (
    <div className={styles.bar} role="toolbar">
      <StepButton step={main} isMain />
      {steps.map((step) => step && <StepButton key={step.label} step={step} />)}
    </div>
  )
}

function StepButton({ step, isMain }: { step: ResultStep; isMain?: boolean }) {
  const { icon, label, onPress, menu } = step
  return (
    <button
      type="button"
      className={`${styles.button} ${isMain ? styles.main : styles.step}`}
      disabled={!onPress && !menu}
      aria-haspopup={menu && 'dialog'}
      onClick={(event) => (menu ? void showActionMenu(event.currentTarget, label, menu) : onPress?.())}
      data-testid={step['data-testid']}
    >
      <Icon icon={icon} size={20} />
      <FitText
        type={isMain ? 'label-1' : 'label-3'}
        color="inherit"
        // Where text is large, each would else shrink to a size of its own.
        style={{ fontSize: isMain ? 'min(0.9375rem, 18px)' : 'min(0.71875rem, 13px)' }}
      >
        {label}
      </FitText>
    </button>
  )
}
