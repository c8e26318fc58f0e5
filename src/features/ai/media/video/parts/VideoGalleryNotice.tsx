import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'

/** How long videos are kept, in the server's words. */
export function VideoGalleryNotice({ text }: { text: string }) {
  return <CalloutCard tone="info" message={wrapLtrRuns(text)} data-testid="video-gallery-notice" />
}
