import { type ReactNode, useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { InlineVideoPlayer } from '#ui/media/InlineVideoPlayer.tsx'
import { Text } from '#ui/text/Text.tsx'
import { aspectOf, type VideoAsset } from '../video-asset.ts'
import { AssetPicture } from './AssetPicture.tsx'
import styles from './VideoFrame.module.css'

interface VideoFrameProps {
  video: VideoAsset | null
  /** A still picture of it. */
  poster: VideoAsset | null
  /** In place of the player, over the dimmed picture. */
  children?: ReactNode
  autoplay?: boolean
  'data-testid'?: string
}

const upright = 9 / 16

/** A finished video, in its own proportions and in its own light. */
export function VideoFrame({ video, poster, children, autoplay = false, 'data-testid': testId }: VideoFrameProps) {
  const aspect = aspectOf(video) ?? aspectOf(poster) ?? upright
  const still = poster?.url && <AssetPicture id={poster.id} url={poster.url} />
  return (
    <div className={styles.stage} style={{ '--aspect': aspect }} data-testid={testId}>
      {still && (
        <div aria-hidden className={styles.light}>
          {still}
        </div>
      )}
      <div className={styles.frame}>
        {children ? (
          <>
            <div className={styles.dimmed}>{still}</div>
            <div className={styles.notice}>{children}</div>
          </>
        ) : (
          <SteadyPlayer key={video?.id} source={video?.url ?? ''} autoplay={autoplay} placeholder={still} />
        )}
      </div>
    </div>
  )
}

interface SteadyPlayerProps {
  source: string
  autoplay: boolean
  placeholder: ReactNode
}

/** Each answer names another address for the same file: the video plays on from the first as long as that one holds. */
function SteadyPlayer({ source, ...player }: SteadyPlayerProps) {
  const copyText = useCopyText()
  const [played, setPlayed] = useState({ source, hasFailed: false })
  if (played.hasFailed && source !== played.source) setPlayed({ source, hasFailed: false })
  if (played.hasFailed) {
    return (
      <>
        <div className={styles.dimmed}>{player.placeholder}</div>
        <div className={styles.notice}>
          <Text color="white" align="center" lineHeight={1.7} role="status">
            {copyText('این ویدئو اینجا پخش نمی‌شود؛ شاید اتصال قطع باشد یا این مرورگر آن را نشناسد.')}
          </Text>
        </div>
      </>
    )
  }
  return (
    <InlineVideoPlayer
      source={played.source}
      onFail={() => setPlayed({ ...played, hasFailed: true })}
      looping
      {...player}
    />
  )
}
