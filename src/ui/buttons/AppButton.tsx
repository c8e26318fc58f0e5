import { haptics } from '#platform/haptics.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import styles from './AppButton.module.css'
import { PrimaryButton } from './PrimaryButton.tsx'
import { pressProps } from './press-props.ts'
import { Spinner } from './Spinner.tsx'

type VlButtonVariant = 'primary' | 'secondary' | 'ghost' | 'danger'

interface AppButtonProps {
  label: string
  /** Without it the button is disabled. */
  onPress?: () => void
  variant?: VlButtonVariant
  icon?: IconDrawing
  /** Shows a spinner and ignores presses. */
  loading?: boolean
  fullWidth?: boolean
  /** A light tap to be felt before the action runs. */
  haptic?: boolean
  'data-testid'?: string
}

/** One without a label is left out: nobody could know what it does. */
export function AppButton(props: AppButtonProps) {
  const { label, onPress, variant = 'primary', icon, loading = false, fullWidth = true, haptic = false } = props
  if (!label) return null
  const press =
    onPress && haptic
      ? () => {
          void haptics.lightImpact()
          onPress()
        }
      : onPress
  const shared = { 'data-testid': props['data-testid'], label, icon, loading, fullWidth }
  if (variant === 'primary') return <PrimaryButton {...shared} onPress={press} height={52} />
  return (
    <button
      type="button"
      data-testid={shared['data-testid']}
      className={`${styles.button} ${styles[variant]} ${fullWidth ? styles.wide : ''}`}
      aria-label={label}
      {...pressProps(press, loading)}
    >
      <span className={styles.content}>
        {icon && <Icon icon={icon} size={19} />}
        <FitText type="label-1" weight={variant === 'secondary' ? 800 : 700} color="inherit" align="center">
          {label}
        </FitText>
      </span>
      {loading && <Spinner size={22} stroke={2.4} color={variant === 'danger' ? 'inherit' : 'accent'} />}
    </button>
  )
}
