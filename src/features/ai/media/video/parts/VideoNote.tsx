import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { InfoIcon } from '#ui/icons.tsx'
import { isPlayable, type VideoGeneration } from '../video-generation.ts'

/** What the server says of a finished video, such as what isn't in it. */
export function VideoNote({ generation }: { generation: VideoGeneration }) {
  const note = generation.statusLabel.trim()
  if (!note || !isPlayable(generation)) return null
  return (
    <ToneLine icon={InfoIcon} tone="info" data-testid="video-note">
      {note}
    </ToneLine>
  )
}
