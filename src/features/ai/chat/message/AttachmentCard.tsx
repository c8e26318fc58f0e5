/*
 * Draws one file as a card: a state icon, the name with its size, and a button to take it away.
 * The leading icon follows the props: a spinner while uploading, else a retry button when there is
 * a handler for it, else a plain document. The card keeps no state, so its parent moves it from
 * one look to the next by changing props.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CloseIcon, DocumentIcon, Icon, RetryIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './AttachmentCard.module.css'

interface AttachmentCardProps {
  name: string
  /** In bytes; 0 when it is not known. */
  size: number
  /**
   * Without it the card has no remove button.
   */
  onRemove?: () => void
  /**
   * Wins over onRetry for the icon, though the card keeps its failed style as long as onRetry is
   * given.
   */
  uploading?: boolean
  /** Its upload has failed: sends it again. */
  onRetry?: () => void
}

/** A file that goes with a message, or will. */
export function AttachmentCard({ name, size, onRemove, uploading = false, onRetry }: AttachmentCardProps) {
  const copyText = useCopyText()
  return (
    <div className={`${styles.card} ${onRetry ? styles.failed : ''}`}>
      {uploading ? (
        <Spinner size={18} stroke={2} />
      ) : onRetry ? (
        <IconButton
          icon={RetryIcon}
          label={copyText('ارسال دوبارهٔ پیوست')}
          size={18}
          color="danger"
          onPress={onRetry}
        />
      ) : (
        <Icon icon={DocumentIcon} size={18} color="text-secondary" />
      )}
      <div dir="ltr" className={styles.texts}>
        <Text type="label-2" lines={2}>
          {name}
        </Text>
        {size > 0 && (
          <Text type="label-3" color="text-muted">
            {attachmentSizeText(size)}
          </Text>
        )}
      </div>
      {onRemove && (
        <IconButton
          icon={CloseIcon}
          label={copyText('حذف پیوست')}
          size={18}
          color="text-secondary"
          onPress={onRemove}
        />
      )}
    </div>
  )
}

/**
 * Kilobytes are rounded up, so a file of 1 byte reads "1 KB", not "0 KB". From 1,048,576 bytes on
 * it is megabytes with one decimal: 1,572,864 gives "1.5 MB".
 */
export function attachmentSizeText(bytes: number): string {
  const megabyte = 1024 * 1024
  return bytes < megabyte ? `${Math.ceil(bytes / 1024)} KB` : `${(bytes / megabyte).toFixed(1)} MB`
}
