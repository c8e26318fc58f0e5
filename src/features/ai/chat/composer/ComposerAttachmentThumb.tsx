import { useCopyText } from '#core/theme/copy-text.ts'
import { hasImageName } from '#ui/attachments/attachment-rules.ts'
import { LocalPicture } from '#ui/attachments/LocalPicture.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CloseIcon, DangerIcon, Icon } from '#ui/icons.tsx'
import { AttachmentCard } from '../message/AttachmentCard.tsx'
import styles from './ComposerAttachmentThumb.module.css'
import { type ComposerAttachment, isUploading } from './composer-attachments.ts'

interface ComposerAttachmentThumbProps {
  attachment: ComposerAttachment
  onRemove: () => void
}

export function ComposerAttachmentThumb({ attachment, onRemove }: ComposerAttachmentThumbProps) {
  const copyText = useCopyText()
  const { file, failed } = attachment
  const uploading = isUploading(attachment)
  if (!hasImageName(file.name)) {
    return (
      <AttachmentCard name={file.name} size={file.size} uploading={uploading} failed={failed} onRemove={onRemove} />
    )
  }
  return (
    <div className={styles.thumb}>
      <LocalPicture file={file} className={styles.picture} />
      {(uploading || failed) && (
        <div className={`${styles.cover} ${failed ? styles.failed : ''}`}>
          {failed ? <Icon icon={DangerIcon} color="danger" /> : <Spinner size={20} stroke={2} color="inherit" />}
        </div>
      )}
      <button type="button" className={styles.remove} title={copyText('حذف پیوست')} onClick={onRemove}>
        <Icon icon={CloseIcon} size={16} />
      </button>
    </div>
  )
}
