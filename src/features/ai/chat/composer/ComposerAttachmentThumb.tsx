import { useCopyText } from '#core/theme/copy-text.ts'
import { hasImageName } from '#ui/attachments/attachment-rules.ts'
import { LocalPicture } from '#ui/attachments/LocalPicture.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CloseIcon, Icon, RetryIcon } from '#ui/icons.tsx'
import { AttachmentCard } from '../message/AttachmentCard.tsx'
import styles from './ComposerAttachmentThumb.module.css'
import { type ComposerAttachment, isUploading } from './composer-attachments.ts'

interface ComposerAttachmentThumbProps {
  attachment: ComposerAttachment
  onRemove: () => void
  onRetry: () => void
}

export function ComposerAttachmentThumb({ attachment, onRemove, onRetry }: ComposerAttachmentThumbProps) {
  const copyText = useCopyText()
  const { file, failed } = attachment
  const uploading = isUploading(attachment)
  if (!hasImageName(file.name)) {
    return (
      <AttachmentCard
        name={file.name}
        size={file.size}
        uploading={uploading}
        onRetry={failed ? onRetry : undefined}
        onRemove={onRemove}
      />
    )
  }
  return (
    <div className={styles.thumb}>
      <LocalPicture file={file} className={styles.picture} />
      {uploading && (
        <div className={styles.cover}>
          <Spinner size={20} stroke={2} color="inherit" />
        </div>
      )}
      {failed && (
        <button
          type="button"
          className={`${styles.cover} ${styles.failed}`}
          title={copyText('ارسال دوبارهٔ پیوست')}
          onClick={onRetry}
        >
          <Icon icon={RetryIcon} color="danger" />
        </button>
      )}
      <button type="button" className={styles.remove} title={copyText('حذف پیوست')} onClick={onRemove}>
        <Icon icon={CloseIcon} size={16} />
      </button>
    </div>
  )
}
