/*
 * Shows the picture or video of one story and reports to the viewer when it is ready, has failed
 * or, for a video, has ended. A picture waits until the state holds its source, while a video
 * loads from its own address.
 */
import type { StoryItem } from '../story.ts'
import styles from './StoryViewer.module.css'
import type { StoryViewerState } from './story-viewer-state.ts'

interface StoryMediaProps {
  story: StoryItem
  state: StoryViewerState['state']
  viewer: StoryViewerState
}

/** The picture or video itself. */
export function StoryMedia({ story, state, viewer }: StoryMediaProps) {
  const { showing, media, picture } = state
  if (media === 'failed') return null
  const label = story.alt ?? story.title
  // Until it is ready the element is hidden but stays in the page, since its own events are what
  // make it ready.
  const shared = {
    className: styles.media,
    style: { visibility: media === 'ready' ? 'visible' : 'hidden' },
    // Each event carries the showing it was drawn for, so a late one can be told from the current.
    onError: () => viewer.onMediaFailed(showing),
  } as const
  if (!story.videoUrl) {
    if (!picture) return null
    return <img {...shared} src={picture} alt={label} draggable={false} onLoad={() => viewer.onMediaReady(showing)} />
  }
  return (
    <video
      {...shared}
      ref={viewer.attachVideo}
      src={story.videoUrl}
      aria-label={label}
      muted
      playsInline
      preload="auto"
      onLoadedData={() => viewer.onMediaReady(showing)}
      onEnded={() => viewer.onVideoEnded(showing)}
    />
  )
}
