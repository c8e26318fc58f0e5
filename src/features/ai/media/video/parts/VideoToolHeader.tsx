import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { Column } from '#ui/layout/Column.tsx'
import { InlineVideoPlayer } from '#ui/media/InlineVideoPlayer.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { VideoToolConfig } from '../video-tool-config.ts'

const frame = { aspectRatio: '16 / 9', overflow: 'clip', borderRadius: 'var(--radius-md)' }

/** What the tool does, with the server's clip or picture of it. */
export function VideoToolHeader({ tool: { preview, cover, description } }: { tool: VideoToolConfig }) {
  const picture = cover && <RemoteImage url={cover} width="100%" height="100%" radius={0} />
  if (!preview && !picture && !description) return null
  return (
    <Column gap={12}>
      {(preview || picture) && (
        <div style={frame}>
          {preview ? (
            <InlineVideoPlayer source={preview} muted looping fit="cover" placeholder={picture || undefined} />
          ) : (
            picture
          )}
        </div>
      )}
      {description && (
        <Text color="text-secondary" lineHeight={1.7} onPage>
          {wrapLtrRuns(description)}
        </Text>
      )}
    </Column>
  )
}
