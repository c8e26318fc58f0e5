/*
 * Draws the bar over the running story: one segment for each story, the mark with the name and the
 * time, and the buttons. It changes nothing itself: what it shows comes from the given state, and
 * each press calls a method of the viewer. Progress within the running segment does not pass
 * through here, as StoryViewer sets it as a CSS property on the frame around this header.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { useNow } from '#ui/format/use-now.ts'
import { CloseIcon, PauseIcon, PlayIcon, SoundOffIcon, SoundOnIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { BrandMark } from '../BrandMark.tsx'
import { storyRelativeTime } from '../story.ts'
import styles from './StoryViewer.module.css'
import type { StoryViewerState } from './story-viewer-state.ts'

interface StoryHeaderProps {
  /**
   * The snapshot to draw. The viewer beside it is used only for calls, so the header agrees with
   * the other parts drawn from the same snapshot.
   */
  state: StoryViewerState['state']
  viewer: StoryViewerState
}

/** How far the stories are, who tells them, and the buttons. */
export function StoryHeader({ state, viewer }: StoryHeaderProps) {
  const copyText = useCopyText()
  // The age of the story is measured against this: 90 seconds after publishing it reads as one
  // minute, as parts are cut off.
  const now = useNow()
  // The index splits the segments: at 1 of three stories, the first is over, the second is running
  // and the third stays empty.
  const { stories, index, isPaused, isMuted, showsLabel } = state
  // Undefined where the list has no story at the index, as when it is empty. The time, sound and
  // pause buttons are then left out, but closing stays possible. Sound also needs a video.
  const story = stories[index]
  return (
    <header className={styles.header}>
      <div aria-hidden className={styles.segments}>
        {stories.map(({ id }, position) => (
          <span key={id} className={styles.segment}>
            {position <= index && <span className={position === index ? styles.running : styles.over} />}
          </span>
        ))}
      </div>
      <Row>
        <BrandMark size={36} />
        <Row grow wrap padding={{ start: 8 }} className={styles.teller}>
          <Text weight={700} color="white" style={{ fontSize: '0.9375rem' }}>
            {copyText('وارنلو')}
          </Text>
          {story && (
            <button type="button" data-testid="story-time" className={styles.time} onClick={() => viewer.toggleLabel()}>
              {showsLabel ? story.publishedLabel : copyText(storyRelativeTime(story.publishedAt, now))}
            </button>
          )}
        </Row>
        {story?.videoUrl && (
          <IconButton
            icon={isMuted ? SoundOffIcon : SoundOnIcon}
            label={copyText(isMuted ? 'پخش صدا' : 'بی‌صدا')}
            color="white"
            onPress={() => viewer.toggleSound()}
          />
        )}
        {story && (
          <IconButton
            data-testid="story-pause"
            icon={isPaused ? PlayIcon : PauseIcon}
            label={copyText(isPaused ? 'ادامه' : 'توقف')}
            color="white"
            onPress={() => viewer.togglePause()}
          />
        )}
        <IconButton
          data-testid="story-close"
          icon={CloseIcon}
          label={copyText('بستن')}
          color="white"
          onPress={() => viewer.leave()}
        />
      </Row>
    </header>
  )
}
