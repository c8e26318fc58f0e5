import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { copyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CloseIcon, FilmIcon, Icon } from '#ui/icons.tsx'
import { showCover } from '#ui/overlays/app-dialog.ts'
import styles from './InlineVideoPlayer.module.css'
import { PlaySurface, playVideo } from './PlaySurface.tsx'
import { usePauseUnderOtherPages } from './use-pause-under-other-pages.ts'
import { VideoControls } from './VideoControls.tsx'

interface InlineVideoPlayerProps {
  /** An address, of the network or of a file on the phone (`URL.createObjectURL`). */
  source: string
  looping?: boolean
  muted?: boolean
  autoplay?: boolean
  controls?: boolean
  allowFullScreen?: boolean
  speed?: number
  /** In seconds. */
  startPosition?: number
  /** Shown until the video is ready, and when it cannot be played. */
  placeholder?: ReactNode
  fit?: 'contain' | 'cover'
  /** Told when it cannot be played, or no longer. */
  onFail?: () => void
}

/** Plays a video in place. Another source starts afresh. */
export function InlineVideoPlayer(props: InlineVideoPlayerProps) {
  return <VideoPlayer key={props.source} {...props} />
}

function VideoPlayer({
  source,
  placeholder,
  controls = true,
  allowFullScreen = true,
  onFail,
  ...props
}: InlineVideoPlayerProps) {
  const { looping = false, muted = false, autoplay = true, speed = 1, startPosition = 0, fit = 'contain' } = props
  const [video, setVideo] = useState<HTMLVideoElement | null>(null)
  const [status, setStatus] = useState<'opening' | 'ready' | 'failed'>(source ? 'opening' : 'failed')
  const [hasPicture, setHasPicture] = useState(false)
  usePauseUnderOtherPages(video)

  const fail = () => {
    setStatus('failed')
    onFail?.()
  }
  const start = (opened: HTMLVideoElement) => {
    // Of a codec that the browser lacks only the sound would play.
    if (opened.videoHeight === 0) return fail()
    opened.playbackRate = speed
    if (startPosition > 0) opened.currentTime = startPosition
    setStatus('ready')
    if (autoplay) playVideo(opened)
  }
  // React passes on only what happens after it has shown the element; data from nearby is there before.
  const lookAt = useEffectEvent((shown: HTMLVideoElement) => {
    if (shown.error) fail()
    else if (shown.readyState >= HTMLMediaElement.HAVE_METADATA && status === 'opening') start(shown)
    if (shown.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA) setHasPicture(true)
  })
  useEffect(() => {
    if (video) lookAt(video)
  }, [video])
  return (
    <div className={styles.player}>
      {/* Lies beneath the video, which shows through until its first picture has come. */}
      {(status !== 'ready' || !hasPicture) && (
        <div className={styles.placeholder}>
          {placeholder ?? (status !== 'ready' && <Waiting isFailed={status === 'failed'} />)}
        </div>
      )}
      {status !== 'failed' && (
        <video
          ref={setVideo}
          src={source}
          className={styles.video}
          style={{ objectFit: fit, visibility: status === 'ready' ? 'visible' : 'hidden' }}
          loop={looping}
          muted={muted}
          playsInline
          preload="auto"
          onLoadedMetadata={(event) => start(event.currentTarget)}
          onLoadedData={() => setHasPicture(true)}
          onError={fail}
        />
      )}
      {status === 'ready' && controls && video && (
        <>
          <PlaySurface video={video} />
          <VideoControls
            video={video}
            onFullScreen={allowFullScreen ? () => void showFullScreen(video, source) : undefined}
          />
        </>
      )}
    </div>
  )
}

function Waiting({ isFailed }: { isFailed: boolean }) {
  return (
    <span className={styles.waiting}>
      {isFailed ? <Icon icon={FilmIcon} color="text-muted" /> : <Spinner size={22} stroke={2} />}
    </span>
  )
}

/** Goes on in full size from where the video stands; that one waits, paused. */
function showFullScreen(video: HTMLVideoElement, source: string): Promise<void> {
  video.pause()
  const { currentTime, playbackRate } = video
  return showCover({
    label: copyText('تمام‌صفحه'),
    build: (close) => (
      <div className={styles.fullScreen}>
        <InlineVideoPlayer source={source} allowFullScreen={false} speed={playbackRate} startPosition={currentTime} />
        <div className={styles.close}>
          <IconButton icon={CloseIcon} label={copyText('بستن تمام‌صفحه')} filled onPress={() => close()} />
        </div>
      </div>
    ),
  })
}
