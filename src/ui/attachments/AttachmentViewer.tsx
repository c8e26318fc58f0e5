import { type UIEvent, useEffect, useRef, useState } from 'react'
import { type Attachment, type AttachmentFiles, attachmentFilesProvider } from '#core/api/attachment-files.ts'
import { useWatch } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { BrokenImageIcon, CloseIcon, Icon, type IconDrawing, ShareIcon } from '#ui/icons.tsx'
import { pageOf } from '#ui/layout/pager.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './AttachmentViewer.module.css'
import { useAttachmentPicture } from './use-attachment-picture.ts'
import { ZoomablePicture } from './ZoomablePicture.tsx'

interface AttachmentViewerProps {
  attachments: readonly Attachment[]
  /** Where the small pictures are: each flies out of its own and back. */
  thumbnails: readonly DOMRect[]
  startIndex: number
  onClose: () => void
}

/** The pictures of a message in full size: swiped through, zoomed and shared. */
export function AttachmentViewer({ attachments, thumbnails, startIndex, onClose }: AttachmentViewerProps) {
  const copyText = useCopyText()
  const files = useWatch(attachmentFilesProvider)
  const pager = useRef<HTMLDivElement>(null)
  const [index, setIndex] = useState(startIndex)
  const [isZoomed, setZoomed] = useState(false)
  const count = attachments.length

  useEffect(() => {
    pager.current?.children[startIndex]?.scrollIntoView({ behavior: 'instant' })
  }, [startIndex])

  const followScroll = ({ currentTarget }: UIEvent<HTMLDivElement>) => {
    const shown = pageOf(currentTarget)
    if (shown === index) return
    setIndex(shown)
    setZoomed(false)
  }

  return (
    <div className={styles.viewer}>
      <header className={styles.bar}>
        <ViewerOverlayButton icon={CloseIcon} label={copyText('بستن')} onPress={onClose} />
        <Text type="heading-5" color="white" align="center" aria-live="polite">
          {count > 1 ? copyText('تصویر {n} از {x}', { n: index + 1, x: count }) : copyText('تصویر پیوست')}
        </Text>
        <ViewerOverlayButton
          icon={ShareIcon}
          label={copyText('ذخیره یا اشتراک تصویر')}
          onPress={() => void shareImage(files, attachments[index]!)}
        />
      </header>
      <div
        ref={pager}
        className={`${styles.pager} ${isZoomed ? styles.locked : ''}`}
        style={{ '--flight': flightTo(thumbnails[index]!) }}
        onScroll={followScroll}
      >
        {attachments.map((attachment, position) => (
          <ViewerPage
            key={attachment.path}
            attachment={attachment}
            isNear={Math.abs(position - index) < 2}
            onZoomedChange={setZoomed}
          />
        ))}
      </div>
      <footer className={styles.footer}>
        {count > 1 && (
          <div aria-hidden className={styles.dots}>
            {attachments.map(({ path }, position) => (
              <span key={path} className={position === index ? styles.currentDot : styles.dot} />
            ))}
          </div>
        )}
        <Text type="label-3" className={styles.hint}>
          {copyText('برای بزرگ‌نمایی دو بار بزنید')}
        </Text>
      </footer>
    </div>
  )
}

function flightTo({ left, top, width, height }: DOMRect): string {
  const x = left + width / 2 - innerWidth / 2
  const y = top + height / 2 - innerHeight / 2
  return `translate(${x}px, ${y}px) scale(${width / innerWidth})`
}

interface ViewerPageProps {
  attachment: Attachment
  isNear: boolean
  onZoomedChange: (isZoomed: boolean) => void
}

function ViewerPage({ attachment, isNear, onZoomedChange }: ViewerPageProps) {
  const { source, isFailed } = useAttachmentPicture(attachment, isNear)
  return (
    <div className={styles.page}>
      {source && <ZoomablePicture source={source} onZoomedChange={onZoomedChange} />}
      {isFailed && <Icon icon={BrokenImageIcon} size={40} color="text-muted" />}
      {!source && !isFailed && <Spinner />}
    </div>
  )
}

interface ViewerOverlayButtonProps {
  icon: IconDrawing
  label: string
  onPress: () => void
}

function ViewerOverlayButton({ icon, label, onPress }: ViewerOverlayButtonProps) {
  return (
    <button type="button" className={styles.button} title={label} onClick={onPress}>
      <Icon icon={icon} size={22} color="white" />
    </button>
  )
}

async function shareImage(files: AttachmentFiles, attachment: Attachment) {
  try {
    await shareSheet.share({ file: await files.cachedAttachmentFile(attachment), title: attachment.name })
  } catch {
    showToast(copyText('ذخیرهٔ تصویر انجام نشد.'), 'danger')
  }
}
