/*
 * Shows a picture either from a file on the device or from the server's store; the file wins when
 * both are given. For a stored image the preview is wanted once the ground comes near the screen,
 * and the full picture only when `isFull` asks for it. Both ways end in `Picture`, which puts an
 * icon in place of a source that the browser can't draw.
 */
import { useEffect, useRef, useState } from 'react'
import { ApiException } from '#core/api/api-exception.ts'
import { pictureSource } from '#core/api/pictures/svg-picture.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useAttachmentPicture } from '#ui/attachments/use-attachment-picture.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { useNearScreen } from '#ui/effects/use-near-screen.ts'
import { BrokenImageIcon, Icon } from '#ui/icons.tsx'
import { Checkerboard } from '#ui/surfaces/Checkerboard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './AiImagePreview.module.css'
import type { AiImage } from './ai-image.ts'
import { imageAttachment } from './ai-image-repository.ts'

interface AiImagePreviewProps {
  /** One that isn't ready yet has no picture. */
  image?: AiImage
  /** The same picture where it lies on the phone: nothing is downloaded then. */
  file?: File
  /**
   * `contain` unless given. With `cover`, a failed download shows an icon and no message.
   */
  fit?: 'contain' | 'cover'
  /** Shows all its details once they are there. */
  isFull?: boolean
  /** Spoken description; without it the picture is an ornament. */
  label?: string
}

/** Fills its parent with a picture, on a pattern where that is see-through. */
export function AiImagePreview({ image, file, isFull = false, ...look }: AiImagePreviewProps) {
  // The ref is on the ground because that is there before any picture is, so there is something to
  // watch from the start.
  const ground = useRef<HTMLDivElement>(null)
  const isNear = useNearScreen(ground)
  const Ground = image?.hasAlpha ? Checkerboard : 'div'
  return (
    <Ground ref={ground} className={styles.ground}>
      {file ? (
        <LocalPicture file={file} {...look} />
      ) : (
        image?.isReady && <StoredPicture image={image} isWanted={isNear} isFull={isFull} {...look} />
      )}
    </Ground>
  )
}

type Look = Pick<AiImagePreviewProps, 'fit' | 'label'>

function LocalPicture({ file, ...look }: Look & { file: File }) {
  const [source, setSource] = useState<string>()
  useEffect(() => {
    const opening = pictureSource(file)
    void opening.then(setSource)
    // Waits for the same promise, so an address that comes only after the file has changed or the
    // component is gone is released as well. Until then it would keep the file in memory.
    return () => void opening.then(URL.revokeObjectURL)
  }, [file])
  // The key gives each source a fresh `Picture`; otherwise `isBroken` would carry over from the
  // file before.
  return source && <Picture key={source} source={source} {...look} />
}

interface StoredPictureProps extends Look {
  image: AiImage
  isWanted: boolean
  isFull: boolean
}

function StoredPicture({ image, isWanted, isFull, ...look }: StoredPictureProps) {
  const copyText = useCopyText()
  const preview = useAttachmentPicture(imageAttachment(image, 'preview'), isWanted)
  const full = useAttachmentPicture(imageAttachment(image, 'full'), isFull)
  // The preview stays in view until the full picture has come, so magnifying doesn't blank the
  // area. If only the full one fails, the preview simply remains.
  const source = (isFull && full.source) || preview.source
  if (source) return <Picture source={source} {...look} />
  if (!preview.isFailed) {
    return (
      <span className={styles.waiting}>
        <Spinner size={24} stroke={2} />
      </span>
    )
  }
  // A thumbnail has no room for words.
  if (look.fit === 'cover') return <Icon icon={BrokenImageIcon} size={24} color="text-muted" />
  const { error } = preview
  return (
    <Text type="body-3" color="text-muted" align="center" style={{ padding: 12 }}>
      {copyText(error instanceof ApiException ? error.firstMessage : 'پیش‌نمایش باز نشد.')}
    </Text>
  )
}

/**
 * The empty default label becomes an empty `alt`, which screen readers pass over.
 */
function Picture({ source, fit = 'contain', label = '' }: Look & { source: string }) {
  const [isBroken, setBroken] = useState(false)
  if (isBroken) return <Icon icon={BrokenImageIcon} size={28} color="text-muted" />
  return (
    <img
      src={source}
      alt={label}
      draggable={false}
      className={styles.picture}
      style={{ objectFit: fit }}
      onError={() => setBroken(true)}
    />
  )
}
