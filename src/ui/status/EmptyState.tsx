import { AppButton } from '#ui/buttons/AppButton.tsx'
import type { IconDrawing } from '#ui/icons.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { Text } from '#ui/text/Text.tsx'
import { HaloIcon } from './HaloIcon.tsx'
import styles from './status.module.css'

interface EmptyStateProps {
  title: string
  message?: string
  icon: IconDrawing
  /** An illustration in place of the icon, for a page that has nothing else to show. */
  artKey?: string
  actionLabel?: string
  onAction?: () => void
  actionIcon?: IconDrawing
  /** Draws the action as the screen's main one. */
  primary?: boolean
  'data-testid'?: string
}

export function EmptyState(props: EmptyStateProps) {
  const { title, message, icon, artKey, actionLabel, onAction, actionIcon, primary = false } = props
  return (
    <div className={styles.view} data-testid={props['data-testid']}>
      {artKey ? <ArtImage artKey={artKey} size={220} /> : <HaloIcon icon={icon} />}
      <Text onPage type="heading-5" weight={900} className={styles.title}>
        {title}
      </Text>
      {message && (
        <Text onPage color="text-secondary" className={styles.message}>
          {message}
        </Text>
      )}
      {actionLabel && (
        <div className={styles.action}>
          <AppButton
            data-testid="empty-state-action"
            label={actionLabel}
            onPress={onAction}
            variant={primary ? 'primary' : 'secondary'}
            icon={actionIcon}
            fullWidth={false}
          />
        </div>
      )}
    </div>
  )
}
