/*
 * Puts the full-screen viewer together around one StoryViewerState, which decides what is shown;
 * the parts draw its state and call its methods. Time takes a path of its own: while the frame is
 * visible, the passed time goes to viewer.tick, and the progress that comes back is written to the
 * frame as a CSS property. The header and the story's button lie beside the tap zones, not in
 * them, so pressing them does not count as a tap or swipe on the story.
 */
import { useEffect, useRef } from 'react'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { runWhileVisible } from '#ui/effects/run-while-visible.ts'
import { Icon, PauseIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import { StoryCta } from './StoryCta.tsx'
import { StoryHeader } from './StoryHeader.tsx'
import { StoryMedia } from './StoryMedia.tsx'
import { StoryTapZones } from './StoryTapZones.tsx'
import styles from './StoryViewer.module.css'
import { StoryViewerState } from './story-viewer-state.ts'

/** Shows the stories one after another over the whole screen. */
export function StoryViewer({ firstStory }: { firstStory?: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  // The viewer gets the id of its own page, so it can close that one even when another page has
  // been opened above it.
  const [state, viewer] = useNotifier(() => new StoryViewerState(container, { navigator, pageId, firstStory }))
  const frame = useRef<HTMLDivElement>(null)
  // Outside React, which would draw the viewer anew sixty times a second.
  useEffect(() => {
    // The frame is drawn in each state, even without a story, so the ref is set by the time the
    // effect runs.
    const element = frame.current!
    // This call does more than draw: tick also counts a story as viewed and moves on to the next.
    // For 500 of 2000 ms it returns 0.25. The returned stop function ends the loop when the viewer
    // goes.
    return runWhileVisible(element, (passed) => element.style.setProperty('--progress', `${viewer.tick(passed)}`))
  }, [viewer])

  const { media, isPaused } = state
  // Undefined while there is no story, which leaves out media, tap zones and button. Below, the
  // media is keyed by showing, so a new showing gets a new element instead of one with old loading
  // or playback behind it.
  const story = state.stories[state.index]
  return (
    <main className={styles.viewer}>
      <div ref={frame} className={styles.frame} data-testid="story-frame">
        {story && <StoryMedia key={state.showing} story={story} state={state} viewer={viewer} />}
        {story && <StoryTapZones viewer={viewer} />}
        {media === 'loading' && (
          <div className={styles.centered}>
            <Spinner size={36} color="white" />
          </div>
        )}
        {media === 'failed' && (
          <div className={styles.centered}>
            <div role="alert" className={styles.failure}>
              <Text align="center">{copyText('این استوری بارگذاری نشد.')}</Text>
              <AppButton label={copyText('استوری بعدی')} onPress={() => viewer.next()} />
            </div>
          </div>
        )}
        {isPaused && (
          <div className={styles.centered}>
            <span className={styles.paused}>
              <Icon icon={PauseIcon} size={30} color="white" />
            </span>
          </div>
        )}
        <StoryHeader state={state} viewer={viewer} />
        {story?.cta && <StoryCta label={story.cta.label} onPress={() => viewer.openCta()} />}
      </div>
    </main>
  )
}
