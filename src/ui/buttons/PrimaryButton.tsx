import type { ReactNode } from 'react'
import { ContinueIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import styles from './PrimaryButton.module.css'
import { pressProps } from './press-props.ts'
import { Spinner } from './Spinner.tsx'

interface PrimaryButtonProps {
  label: string
  /** Without it the button is disabled. */
  onPress?: () => void
  icon?: IconDrawing
  loading?: boolean
  trailingArrow?: boolean
  height?: number
  fullWidth?: boolean
  'data-testid'?: string
}

/** The main action of a screen. */
export function PrimaryButton(props: PrimaryButtonProps) {
  const { label, onPress, icon, loading = false, trailingArrow = false, height = 56, fullWidth = true } = props
  let trailing: ReactNode = null
  if (loading) trailing = <Spinner size={20} stroke={2.2} color="inherit" />
  else if (trailingArrow) trailing = <Icon icon={ContinueIcon} size={22} />
  return (
    <button
      type="button"
      data-testid={props['data-testid']}
      className={styles.button}
      style={{ '--height': `${height}px`, inlineSize: fullWidth ? '100%' : undefined }}
      {...pressProps(onPress, loading)}
    >
      {icon && <Icon icon={icon} size={22} />}
      <FitText type="heading-5" weight={800} color="inherit" smallest={0.75}>
        {label}
      </FitText>
      {trailing && <span className={styles.trailing}>{trailing}</span>}
    </button>
  )
}
