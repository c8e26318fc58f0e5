import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { VpsServiceAction } from '../vps-service.ts'
import styles from './panel.module.css'
import { powerActionLook } from './power-actions.ts'

interface VpsPowerButtonProps {
  action: VpsServiceAction
  isBusy: boolean
  /** Without it the button is disabled. */
  onPress: (() => void) | undefined
}

export function VpsPowerButton({ action, isBusy, onPress }: VpsPowerButtonProps) {
  const { icon, color } = powerActionLook(action.key)
  return (
    <button
      type="button"
      data-testid={`server-${action.key}`}
      className={styles.switch}
      aria-busy={isBusy}
      disabled={!onPress}
      onClick={onPress}
    >
      {isBusy ? <Spinner size={18} stroke={2} color={color} /> : <Icon icon={icon} size={20} color={color} />}
      <Text type="label-2" align="center">
        {action.label}
      </Text>
    </button>
  )
}
