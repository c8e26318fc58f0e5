import { useState } from 'react'
import { PerSession } from '#core/api/session/PerSession.tsx'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useReread } from '#core/use-reread.ts'
import { type VideoToolKind, videoToolKindFromWord, videoToolKinds } from '#features/ai/hub/video-tool-kind.ts'
import { FilmIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'
import { videoGenerationsProvider } from '../generations.ts'
import { videoLocation, videoToolLocation } from '../locations.ts'
import { VideoGalleryNotice } from '../parts/VideoGalleryNotice.tsx'
import { VideoTile } from '../parts/VideoTile.tsx'
import { isActive } from '../video-generation.ts'
import { videoConfigProvider } from '../video-repository.ts'

const reloadAfter = 10_000
const columns = columnsFrom(
  [
    [640, 4],
    [480, 3],
  ],
  2,
)

const filters = [
  ['all', 'همه'],
  ['generator', 'ساخت ویدئو'],
  ['face_swap', 'تعویض چهره'],
  ['character_swap', 'تعویض شخصیت'],
] as const

type Filter = (typeof filters)[number][0]

/** All videos that the user has made, those of the tool they come from first. */
export function VideoGalleryPage({ tool }: { tool: VideoToolKind | undefined }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [filter, setFilter] = useState<Filter>(tool?.apiWord ?? 'all')
  const reload = () => container.invalidate(videoGenerationsProvider(filter))
  return (
    <PageFrame title={copyText('ویدئوهای من')} onRefresh={async () => reload()}>
      <PerSession>
        <Column gap={16}>
          <ScrollStrip>
            {filters.map(([word, label]) => (
              <SelectChip
                key={word}
                label={copyText(label)}
                selected={word === filter}
                onPress={() => setFilter(word)}
                data-testid={`gallery-filter-${word}`}
              />
            ))}
          </ScrollStrip>
          <KeepingNotice tool={tool ?? videoToolKinds[0]!} />
          <Videos key={filter} filter={filter} onReload={reload} />
        </Column>
      </PerSession>
    </PageFrame>
  )
}

function KeepingNotice({ tool }: { tool: VideoToolKind }) {
  const { value } = useWatch(videoConfigProvider(tool.apiWord))
  return value?.tool.galleryNotice ? <VideoGalleryNotice text={value.tool.galleryNotice} /> : null
}

function Videos({ filter, onReload }: { filter: Filter; onReload: () => void }) {
  const navigator = useNavigator()
  const list = useWatch(videoGenerationsProvider(filter))
  const { value: videos, loading, error } = list
  const isInWork = videos?.some(isActive) ?? false
  // Also after a reload that has failed.
  useReread(isInWork && !loading, reloadAfter, onReload)

  if (!videos && error !== undefined) return <ErrorStateView error={error} onRetry={onReload} alwaysRetry />
  if (videos?.length === 0) return <NoVideos filter={filter} />
  return (
    <EqualColumns columns={columns} gap={8} inSteps>
      {videos?.map((video) => (
        <VideoTile
          key={video.id}
          generation={video}
          onOpen={({ id }) => void navigator.push(videoLocation(id))}
          data-testid={`gallery-${video.id}`}
        />
      )) ?? Array.from({ length: 6 }, (_, key) => <SkeletonBlock key={key} height={212} radius="var(--radius-card)" />)}
    </EqualColumns>
  )
}

const emptyTitles: Partial<Record<Filter, string>> = {
  face_swap: 'هنوز چهره‌ای عوض نکرده‌اید',
  character_swap: 'هنوز شخصیتی عوض نکرده‌اید',
}

function NoVideos({ filter }: { filter: Filter }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const title = emptyTitles[filter]
  const studio = videoToolLocation(videoToolKindFromWord(filter) ?? videoToolKinds[0]!)
  const goToStudio = () => {
    const isBeneath = navigator.state.pages.at(-2)?.path === studio
    if (isBeneath) navigator.pop()
    else navigator.replaceTop(studio)
  }
  return (
    <EmptyState
      icon={FilmIcon}
      title={copyText(title ?? 'اولین ویدئوی خودت را بساز')}
      message={title && copyText('یک ویدئو انتخاب کن تا شخصیت‌های داخل آن را شناسایی کنیم.')}
      actionLabel={copyText('رفتن به استودیو')}
      onAction={goToStudio}
      data-testid="gallery-empty"
    />
  )
}
