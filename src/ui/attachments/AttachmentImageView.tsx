import { useRef } from 'react'
import type { Attachment } from '#core/api/attachment-files.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { useNearScreen } from '#ui/effects/use-near-screen.ts'
import { FullScreenIcon, Icon, RetryIcon } from '#ui/icons.tsx'
import styles from './AttachmentImageView.module.css'
import { useAttachmentPicture } from './use-attachment-picture.ts'

interface AttachmentImageViewProps {
  attachment: Attachment
  /** For the only picture of a message: shown whole, on a blurred copy of itself. */
  large?: boolean
  onPress: (view: HTMLElement) => void
}

/** A picture in a message. It downloads once it comes near the screen: a long conversation holds many. */
export function AttachmentImageView({ attachment, large = false, onPress }: AttachmentImageViewProps) {
  const copyText = useCopyText()
  const view = useRef<HTMLButtonElement>(null)
  const { source, isFailed, retry } = useAttachmentPicture(attachment, useNearScreen(view))
  return (
    <button
      ref={view}
      type="button"
      className={`${styles.view} ${large ? styles.large : ''}`}
      aria-label={copyText('نمایش تصویر پیوست')}
      aria-busy={!source && !isFailed}
      onClick={(event) => (isFailed ? retry() : onPress(event.currentTarget))}
    >
      {source && large && <img src={source} alt="" className={styles.backdrop} />}
      {source && <img src={source} alt="" className={styles.picture} />}
      {source && (
        <span className={styles.mark}>
          <Icon icon={FullScreenIcon} size={14} color="white" />
        </span>
      )}
      {isFailed && <Icon icon={RetryIcon} color="text-muted" />}
      {!source && !isFailed && <Spinner size={20} />}
    </button>
  )
}
