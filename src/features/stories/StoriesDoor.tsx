/*
 * Draws the way into the stories from one watched value, the ring state that storyRingStateOf
 * derives from the feed and the seen ids. Without active stories it is a bare mark that cannot be
 * pressed. Otherwise it is a button to the viewer, whose ring and spoken label tell fresh stories
 * from seen ones.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { StoryRing } from '#ui/effects/StoryRing.tsx'
import { BrandMark } from './BrandMark.tsx'
import { storiesProvider } from './providers.ts'
import styles from './StoriesDoor.module.css'
import { storyRingStateOf } from './stories-notifier.ts'

/** The brand's mark with a ring that tells of new stories; a plain mark while there are none. */
export function StoriesDoor() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const ring = useWatch(storiesProvider, storyRingStateOf)
  // The hooks stand above this return, since React needs them in the same order on each render.
  if (ring === 'none') return <BrandMark />
  const isFresh = ring === 'fresh'
  return (
    <button
      type="button"
      data-testid="story-ring"
      className={styles.door}
      aria-label={copyText(isFresh ? 'مشاهدهٔ استوری‌های جدید وارنلو' : 'مشاهدهٔ استوری‌های وارنلو')}
      onClick={() => void navigator.push('/stories')}
    >
      <StoryRing isFresh={isFresh} size={44}>
        <BrandMark size={44} />
      </StoryRing>
    </button>
  )
}
