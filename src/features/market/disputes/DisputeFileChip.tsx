import { useState } from 'react'
import { type Attachment, attachmentFilesProvider } from '#core/api/attachment-files.ts'
import { apiPath } from '#core/api/paths.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import { useContainer } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { AttachmentViewer } from '#ui/attachments/AttachmentViewer.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { DocumentIcon, Icon, ImageIcon } from '#ui/icons.tsx'
import { showCover } from '#ui/overlays/app-dialog.ts'
import { currentPage } from '#ui/overlays/current-page.ts'
import { NoticeWrapper } from '#ui/overlays/notice-wrapper.ts'
import { Text } from '#ui/text/Text.tsx'
import type { DisputeFile } from '../records/market-dispute.ts'
import styles from './DisputeFileChip.module.css'
import { explainFailedDownload } from './explain-failed-download.ts'

/** A file of a message, loaded when it is asked for: a picture shows, any other goes to another application. */
export function DisputeFileChip({ file: { id, mime } }: { file: DisputeFile }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [isBusy, setBusy] = useState(false)
  const isPicture = mime.startsWith('image/')
  const attachment = { path: apiPath`/market/files/${id}`, name: `${id}.pdf`, size: 0, mimeType: mime }

  const open = async (chip: Element) => {
    const page = currentPage()
    const isSameUser = sameSession(container)
    setBusy(true)
    const file = await NoticeWrapper.run(() =>
      container.read(attachmentFilesProvider).cachedAttachmentFile(attachment).catch(explainFailedDownload),
    )
    setBusy(false)
    if (!file || !isSameUser() || page.id !== currentPage().id) return
    if (isPicture) void showPicture(attachment, chip)
    else await NoticeWrapper.run(() => shareSheet.share({ file }))
  }

  return (
    <button
      type="button"
      className={styles.chip}
      disabled={isBusy}
      aria-busy={isBusy}
      onClick={({ currentTarget }) => void open(currentTarget)}
    >
      {isBusy ? <Spinner size={18} stroke={2} /> : <Icon icon={isPicture ? ImageIcon : DocumentIcon} size={18} />}
      <Text type="label-2">{copyText(isPicture ? 'تصویر' : 'فایل')}</Text>
    </button>
  )
}

const showPicture = (attachment: Attachment, chip: Element) =>
  showCover({
    label: copyText('تصویر پیوست'),
    build: (close) => (
      <AttachmentViewer
        attachments={[attachment]}
        thumbnails={[chip.getBoundingClientRect()]}
        startIndex={0}
        onClose={close}
      />
    ),
  })
