/*
 * Finds out which tool made a post and then replaces itself with that tool's page. The post is
 * watched by its id; once it is there and this page is on top, the effect swaps the location.
 * Until then a skeleton stands in, or an error with a retry.
 */
import { useEffect } from 'react'
import { useIsOnTop, useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { contentLocation } from '../locations.ts'
import { socialContentByIdProvider } from './social-content-repository.ts'

/** For links to a saved text that don't tell which tool has made it: that tool's page takes its place. */
export function SocialContentItemPage({ contentId }: { contentId: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isOnTop = useIsOnTop()
  const { value: content, error } = useWatch(socialContentByIdProvider(contentId))

  useEffect(() => {
    // Under another page, `replaceTop` would replace that page, not this one; the effect runs
    // again when `isOnTop` changes.
    if (!content || !isOnTop) return
    const caption = 'instagram_caption_generator'
    // A tool without a location of its own falls back to the caption page.
    navigator.replaceTop(contentLocation(content.tool, contentId) ?? contentLocation(caption, contentId)!)
  }, [content, contentId, isOnTop, navigator])

  const hasFailed = error !== undefined && !content
  return (
    <PageFrame title={copyText('محتوای اینستاگرام')} scrolls={!hasFailed}>
      {hasFailed ? (
        <ErrorStateView
          error={error}
          onRetry={() => container.invalidate(socialContentByIdProvider(contentId))}
          elsewhere={{ label: copyText('کپشن تازه'), location: '/ai/tools/instagram-caption' }}
        />
      ) : (
        <SkeletonList />
      )}
    </PageFrame>
  )
}
