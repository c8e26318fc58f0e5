import { useState } from 'react'
import { ApiException } from '#core/api/api-exception.ts'
import { type Attachment, type AttachmentFiles, attachmentFilesProvider } from '#core/api/attachment-files.ts'
import { useWatch } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { formatFileSize } from '#ui/format/numbers.ts'
import { DocumentIcon, DownloadIcon, Icon, ImageIcon } from '#ui/icons.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './AttachmentCard.module.css'

/** The files of one message that are no pictures. */
export function AttachmentCardList({ attachments }: { attachments: readonly Attachment[] }) {
  return (
    <div className={styles.list}>
      {attachments.map((attachment) => (
        <AttachmentCard key={attachment.path} attachment={attachment} />
      ))}
    </div>
  )
}

function AttachmentCard({ attachment }: { attachment: Attachment }) {
  const copyText = useCopyText()
  const files = useWatch(attachmentFilesProvider)
  const [isBusy, setBusy] = useState(false)
  const { name, size, mimeType } = attachment
  const open = async () => {
    setBusy(true)
    await shareAttachment(files, attachment)
    setBusy(false)
  }
  return (
    <button
      type="button"
      className={styles.card}
      disabled={isBusy}
      aria-busy={isBusy}
      aria-label={`${copyText('دریافت پیوست')} ${name}`}
      onClick={open}
    >
      <Icon icon={mimeType.startsWith('image/') ? ImageIcon : DocumentIcon} size={20} color="text-secondary" />
      <span className={styles.texts}>
        <Text type="label-2" lines={1} dir="ltr" align="end">
          {name}
        </Text>
        {size > 0 && (
          <Text type="label-3" color="text-muted" dir="ltr" align="end">
            {formatFileSize(size)}
          </Text>
        )}
      </span>
      {isBusy ? <Spinner size={18} /> : <Icon icon={DownloadIcon} size={18} color="accent" />}
    </button>
  )
}

/** Downloads the file afresh and hands it to another application, where the user opens or keeps it. */
async function shareAttachment(files: AttachmentFiles, attachment: Attachment) {
  try {
    const file = await files.cachedAttachmentFile(attachment, { again: true })
    await shareSheet.share({ file, title: attachment.name })
  } catch (failure) {
    const isApiFailure = failure instanceof ApiException
    showToast(copyText(isApiFailure ? failure.message : 'باز کردن فایل انجام نشد. دوباره تلاش کنید.'), 'danger')
  }
}
