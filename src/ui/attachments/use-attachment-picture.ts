import { useEffect, useState } from 'react'
import { type Attachment, attachmentFilesProvider } from '#core/api/attachment-files.ts'
import { pictureSource } from '#core/api/pictures/svg-picture.ts'
import { useWatch } from '#core/state/react.ts'

interface AttachmentPicture {
  /** For `<img src>`; undefined until it has loaded. */
  readonly source?: string
  readonly isFailed?: boolean
  /** Why it failed. */
  readonly error?: unknown
  readonly retry: () => void
}

/** Downloads an attached picture once `isWanted`. */
export function useAttachmentPicture(attachment: Attachment, isWanted = true): AttachmentPicture {
  const files = useWatch(attachmentFilesProvider)
  const [attempt, setAttempt] = useState(0)
  const [picture, setPicture] = useState<Omit<AttachmentPicture, 'retry'>>({})
  useEffect(() => {
    if (!isWanted) return
    let isShown = true
    const loading = files.cachedAttachmentFile(attachment).then(pictureSource)
    loading.then(
      (source) => isShown && setPicture({ source }),
      (error: unknown) => isShown && setPicture({ isFailed: true, error }),
    )
    return () => {
      isShown = false
      loading.then(URL.revokeObjectURL, () => {})
    }
  }, [files, attachment.path, isWanted, attempt])
  const retry = () => {
    setPicture({})
    setAttempt(attempt + 1)
  }
  return { ...picture, retry }
}
