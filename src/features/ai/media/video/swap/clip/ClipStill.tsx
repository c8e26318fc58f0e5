/*
 * Gives the dimmed still that stands above the progress of a clip. A clip at hand is drawn by a
 * muted video element that never plays and is moved to the start of the chosen part; without one,
 * the thumbnail of the project's source is used. With neither, nothing is drawn.
 */
import { useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useFileAddress } from '#ui/media/use-file-address.ts'
import { AssetPicture } from '../../parts/AssetPicture.tsx'
import { aspectOf } from '../../video-asset.ts'
import type { SwapProps } from '../swap-props.ts'
import { ClipFrame } from './ClipFrame.tsx'

const dimmed = { inlineSize: '100%', blockSize: '100%', opacity: 0.6 }

/** What is being worked on, as a still picture: of the phone's file, else of what the server has. */
export function ClipStill({ state }: Pick<SwapProps, 'state'>) {
  const { clip, part } = useNotifierState(state.clip)
  const source = useNotifierState(state.job.project)?.source
  // The key drops the measured shape and the failure of the clip before.
  if (clip) return <FileStill key={clip.number} file={clip.file} time={part?.start ?? 0} />
  if (!source?.thumbnail) return null
  return (
    <ClipFrame aspect={aspectOf(source)}>
      <div style={dimmed}>
        <AssetPicture id={`${source.id}/still`} url={source.thumbnail} fit="contain" />
      </div>
    </ClipFrame>
  )
}

/** Nothing where the phone can't show its own film. */
function FileStill({ file, time }: { file: File; time: number }) {
  const address = useFileAddress(file)
  // Undefined until the metadata is in, so the frame keeps its 16:9 default meanwhile.
  const [aspect, setAspect] = useState<number>()
  const [isFailed, setFailed] = useState(false)
  if (isFailed) return null
  return (
    <ClipFrame aspect={aspect}>
      {address && (
        <video
          src={address}
          style={{ ...dimmed, objectFit: 'contain' }}
          muted
          playsInline
          preload="auto"
          onLoadedMetadata={({ currentTarget }) => {
            const { videoWidth, videoHeight } = currentTarget
            // A file without a picture track reports a height of 0, which would make the division
            // below useless as a ratio.
            if (videoHeight === 0) return setFailed(true)
            // An upright 1080 × 1920 film gives 0.5625.
            setAspect(videoWidth / videoHeight)
            currentTarget.currentTime = time
          }}
          onError={() => setFailed(true)}
        />
      )}
    </ClipFrame>
  )
}
