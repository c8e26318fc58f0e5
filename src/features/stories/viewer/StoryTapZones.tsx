import { useEffect, useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { followFinger } from './follow-finger.ts'
import styles from './StoryViewer.module.css'
import type { StoryViewerState } from './story-viewer-state.ts'

/** From which speed on a movement counts, in pixels a second. */
const [closingSpeed, turningSpeed] = [300, 250]

/** The whole picture reacts to the finger: a tap turns, holding stops, a swipe turns or closes. */
export function StoryTapZones({ viewer }: { viewer: StoryViewerState }) {
  const copyText = useCopyText()
  const surface = useRef<HTMLDivElement>(null)
  useEffect(
    () =>
      followFinger(surface.current!, {
        onHold: (isHeld) => viewer.setHeld('finger', isHeld),
        onSwipe: ({ x, y }) => {
          if (Math.abs(y) > Math.abs(x)) {
            if (y > closingSpeed) viewer.leave()
          } else if (x < -turningSpeed) viewer.next()
          else if (x > turningSpeed) viewer.previous()
        },
      }),
    [viewer],
  )
  return (
    <div ref={surface} className={styles.zones} data-testid="story-gestures">
      <button type="button" aria-label={copyText('استوری قبلی')} onClick={() => viewer.previous()} />
      <button type="button" aria-label={copyText('استوری بعدی')} onClick={() => viewer.next()} />
    </div>
  )
}
