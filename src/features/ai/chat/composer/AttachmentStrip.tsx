import { useNotifierState } from '#core/state/react.ts'
import styles from './AttachmentStrip.module.css'
import { ComposerAttachmentThumb } from './ComposerAttachmentThumb.tsx'
import type { ComposerAttachments } from './composer-attachments.ts'

/** The files of the next message, above its text; nothing without any. */
export function AttachmentStrip({ attachments }: { attachments: ComposerAttachments }) {
  const { files } = useNotifierState(attachments)
  if (files.length === 0) return null
  return (
    <div className={styles.strip}>
      {files.map((attachment) => (
        <ComposerAttachmentThumb
          key={attachment.id}
          attachment={attachment}
          onRemove={() => attachments.remove(attachment.id)}
          onRetry={() => void attachments.retry(attachment)}
        />
      ))}
    </div>
  )
}
