import { useEffect, useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, PlayIcon } from '#ui/icons.tsx'
import styles from './InlineVideoPlayer.module.css'

/** Browsers refuse sound before the user has touched the page; the play button stays then. */
export const playVideo = (video: HTMLVideoElement) => void video.play().catch(() => {})

/** The whole video is one button that plays and pauses. */
export function PlaySurface({ video }: { video: HTMLVideoElement }) {
  const copyText = useCopyText()
  const [isPaused, setPaused] = useState(() => video.paused)
  useEffect(() => {
    const look = () => setPaused(video.paused)
    look()
    video.addEventListener('play', look)
    video.addEventListener('pause', look)
    return () => {
      video.removeEventListener('play', look)
      video.removeEventListener('pause', look)
    }
  }, [video])
  return (
    <button
      type="button"
      className={styles.surface}
      aria-label={copyText(isPaused ? 'پخش' : 'توقف')}
      data-testid="video-play"
      onClick={() => (video.paused ? playVideo(video) : video.pause())}
    >
      {isPaused && (
        <span className={styles.play}>
          <Icon icon={PlayIcon} size={36} />
        </span>
      )}
    </button>
  )
}
