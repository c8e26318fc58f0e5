import type { Attachment } from '#core/api/attachment-files.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { showCover } from '#ui/overlays/app-dialog.ts'
import styles from './AttachmentImageGrid.module.css'
import { AttachmentImageView } from './AttachmentImageView.tsx'
import { AttachmentViewer } from './AttachmentViewer.tsx'

/** The pictures of one message; a press shows them in full size. */
export function AttachmentImageGrid({ attachments }: { attachments: readonly Attachment[] }) {
  const copyText = useCopyText()
  const isSingle = attachments.length === 1
  const openAt = (index: number, pressed: HTMLElement) => {
    const thumbnails = [...pressed.parentElement!.children].map((each) => each.getBoundingClientRect())
    return showCover({
      label: copyText('تصویر پیوست'),
      build: (close) => (
        <AttachmentViewer attachments={attachments} thumbnails={thumbnails} startIndex={index} onClose={close} />
      ),
    })
  }
  const columns = isSingle ? 1 : attachments.length === 2 || attachments.length === 4 ? 2 : 3
  return (
    <div className={styles.grid} style={{ '--columns': columns }}>
      {attachments.map((attachment, index) => (
        <AttachmentImageView
          key={attachment.path}
          attachment={attachment}
          large={isSingle}
          onPress={(pressed) => void openAt(index, pressed)}
        />
      ))}
    </div>
  )
}
