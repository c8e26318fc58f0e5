import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { VideoGeneration } from '../video-generation.ts'
import { VideoGalleryNotice } from './VideoGalleryNotice.tsx'
import { VideoTile } from './VideoTile.tsx'

interface RecentVideosStripProps {
  /** Nothing as long as they are not known. */
  generations: readonly VideoGeneration[] | undefined
  onOpen: (generation: VideoGeneration) => void
  notice?: string | null
}

const [tileWidth, tileHeight] = [150, 212]

export function RecentVideosStrip({ generations, onOpen, notice }: RecentVideosStripProps) {
  const copyText = useCopyText()
  return (
    <Column gap={12}>
      {notice && <VideoGalleryNotice text={notice} />}
      {generations?.length === 0 ? (
        <Text color="text-muted" align="center" style={{ paddingBlock: 40 }} data-testid="recent-empty">
          {copyText('اولین ویدئوی خودت را بساز')}
        </Text>
      ) : (
        <div data-testid="video-recent">
          <ScrollStrip>
            {generations?.map((generation) => (
              <div key={generation.id} style={{ inlineSize: tileWidth }}>
                <VideoTile generation={generation} onOpen={onOpen} />
              </div>
            )) ??
              [1, 2, 3].map((key) => (
                <SkeletonBlock key={key} width={tileWidth} height={tileHeight} radius="var(--radius-card)" />
              ))}
          </ScrollStrip>
        </div>
      )}
    </Column>
  )
}
