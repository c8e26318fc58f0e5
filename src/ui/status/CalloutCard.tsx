import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CloseIcon, Icon, type IconDrawing, InfoIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './CalloutCard.module.css'

interface CalloutCardProps {
  /** As the server names it; an unknown one is drawn neutral. */
  tone: string
  icon?: IconDrawing
  title?: string
  message: string
  /** The button shows only with both. */
  actionLabel?: string
  onAction?: () => void
  /** With a fine edge in its tone, for a notice that has to stand out on a card or sheet. */
  outlined?: boolean
  /** Lets the user put it away. */
  onClose?: () => void
  /** Further content below the message. */
  children?: ReactNode
  /** "alert" for what appears in answer to the user. */
  role?: 'alert' | 'status'
  'data-testid'?: string
}

/** Something to know before going on, in the colour of its tone. */
export function CalloutCard(props: CalloutCardProps) {
  const { tone, icon = InfoIcon, title, message, actionLabel, onAction, outlined = false, onClose, children } = props
  const copyText = useCopyText()
  const { foreground, background } = toneColors(tone)
  return (
    <div
      role={props.role}
      data-testid={props['data-testid']}
      className={`${styles.card} ${outlined ? styles.outlined : ''}`}
      style={{ '--tone': foreground, '--soft': background }}
    >
      <span className={styles.icon}>
        <Icon icon={icon} size={22} />
      </span>
      <div className={styles.content}>
        {title && (
          <Text type="heading-6" weight={700}>
            {title}
          </Text>
        )}
        <Text color={title ? 'text-secondary' : 'text'}>{message}</Text>
        {children && <div className={styles.extra}>{children}</div>}
        {actionLabel && onAction && (
          <div className={styles.extra}>
            <AppButton variant="secondary" fullWidth={false} label={actionLabel} onPress={onAction} />
          </div>
        )}
      </div>
      {onClose && (
        <span className={styles.close}>
          <IconButton icon={CloseIcon} size={18} color="text-secondary" label={copyText('بستن')} onPress={onClose} />
        </span>
      )}
    </div>
  )
}
