/*
 * Draws the picture of a chat file, from the preview cache if it has one, else from the stored
 * file. The stored picture is a separate component, so its provider is watched only when there is
 * no preview. It alone has loading and failed forms and opens in the viewer.
 */
import { useState } from 'react'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { RetryIcon } from '#ui/icons.tsx'
import { showCover } from '#ui/overlays/app-dialog.ts'
import { LoadingSkeleton } from '#ui/status/LoadingSkeleton.tsx'
import { attachmentPreviewCacheProvider } from '../attachment-preview-cache.ts'
import styles from './AiFileImage.module.css'
import { aiFilePictureProvider } from './ai-file-picture.ts'
import { ImageViewerPage } from './ImageViewerPage.tsx'

interface AiFileImageProps {
  fileId: string
  /** Width by height. */
  aspectRatio?: number
  /**
   * In CSS pixels.
   */
  maxHeight: number
  label?: string
}

/** The picture in an uploaded or generated file. */
export function AiFileImage({ fileId, aspectRatio = 1, maxHeight, label }: AiFileImageProps) {
  const copyText = useCopyText()
  const preview = useWatch(attachmentPreviewCacheProvider).sourceOf(fileId)
  return (
    <div className={styles.frame} style={{ '--ratio': aspectRatio, '--most': `${maxHeight}px` }}>
      {preview ? (
        <img src={preview} alt={label ?? copyText('تصویر پیوست')} className={styles.picture} draggable={false} />
      ) : (
        <StoredPicture fileId={fileId} label={label ?? copyText('تصویر')} />
      )}
    </div>
  )
}

function StoredPicture({ fileId, label }: { fileId: string; label: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const { value: source, loading } = useWatch(aiFilePictureProvider(fileId))
  // Set when a source was delivered but the browser could not draw it, which the provider doesn't
  // notice.
  const [isBroken, setBroken] = useState(false)
  // A source that is already there stays visible while a newer one loads.
  if (loading && !source) {
    return (
      <LoadingSkeleton>
        <div className={styles.bone} />
      </LoadingSkeleton>
    )
  }
  if (!source || isBroken) {
    const reload = () => {
      // Without this the retry button would stay, even once the new source is good.
      setBroken(false)
      container.invalidate(aiFilePictureProvider(fileId))
    }
    return (
      <div className={styles.failed}>
        <IconButton icon={RetryIcon} label={copyText('بارگذاری دوبارهٔ تصویر')} color="text-muted" onPress={reload} />
      </div>
    )
  }
  // The viewer gets the source that is already loaded here.
  const open = () =>
    showCover({ label, build: (close) => <ImageViewerPage source={source} fileId={fileId} onClose={close} /> })
  return (
    <button type="button" className={styles.opener} onClick={() => void open()}>
      <img src={source} alt={label} className={styles.picture} draggable={false} onError={() => setBroken(true)} />
    </button>
  )
}
