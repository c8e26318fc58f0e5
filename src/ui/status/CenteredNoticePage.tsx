import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import type { IconDrawing } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './CenteredNoticePage.module.css'
import { HaloIcon } from './HaloIcon.tsx'

interface CenteredNoticePageProps {
  icon: IconDrawing
  title: string
  message: string
  actionLabel?: string
  onAction?: () => void
  isActing?: boolean
}

/** A page with one thing to say, such as that the application must be updated. */
export function CenteredNoticePage(props: CenteredNoticePageProps) {
  const { icon, title, message, actionLabel, onAction, isActing } = props
  return (
    <div className={styles.page}>
      <div className={styles.notice}>
        <HaloIcon icon={icon} size={96} iconSize={44} bright />
        <Text as="h1" type="heading-3" style={{ marginBlockStart: 24 }}>
          {title}
        </Text>
        <Text type="body-1" color="text-secondary" style={{ marginBlockStart: 12 }}>
          {message}
        </Text>
      </div>
      {actionLabel && <PrimaryButton label={actionLabel} onPress={onAction} loading={isActing} height={52} />}
    </div>
  )
}
