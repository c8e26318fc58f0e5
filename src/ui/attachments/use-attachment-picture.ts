/*
 * Loads an attached picture for a component and hands it a source for `<img>`, or the failure and
 * a way to retry. One effect does the loading, and raising `attempt` runs it again, both for the
 * timer after a passing error and for `retry`. The waits grow from 4 to 8, 16 and 32 seconds and
 * then stay at 60.
 */
import { useEffect, useState } from 'react'
import { ApiException } from '#core/api/api-exception.ts'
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

/** On a bad line the next try may do: the first one soon, later ones seldom. */
const waitAfter = (attempt: number) => Math.min(4000 * 2 ** attempt, 60_000)

/**
 * Other errors are not tried again by themselves; they wait for `retry`.
 */
const isPassing = (error: unknown) => error instanceof ApiException && ['network', 'server'].includes(error.category)

/** Downloads an attached picture once `isWanted`. */
export function useAttachmentPicture(attachment: Attachment, isWanted = true): AttachmentPicture {
  const files = useWatch(attachmentFilesProvider)
  const [attempt, setAttempt] = useState(0)
  const [picture, setPicture] = useState<Omit<AttachmentPicture, 'retry'>>({})
  useEffect(() => {
    if (!isWanted) return
    // Cleared by the cleanup, so a download that ends late neither sets state nor starts a timer.
    let isShown = true
    let timer: ReturnType<typeof setTimeout> | undefined
    const loading = files.cachedAttachmentFile(attachment).then(pictureSource)
    loading.then(
      (source) => isShown && setPicture({ source }),
      (error: unknown) => {
        if (!isShown) return
        setPicture({ isFailed: true, error })
        if (isPassing(error)) timer = setTimeout(() => setAttempt(attempt + 1), waitAfter(attempt))
      },
    )
    return () => {
      isShown = false
      clearTimeout(timer)
      // The object URL would hold its memory until the page is gone. Going through the promise
      // also frees one that arrives only after the cleanup.
      loading.then(URL.revokeObjectURL, () => {})
    }
  }, [files, attachment.path, isWanted, attempt])
  const retry = () => {
    // Takes the failure off the screen at once; an automatic try leaves it there until the next
    // result.
    setPicture({})
    setAttempt(attempt + 1)
  }
  return { ...picture, retry }
}
