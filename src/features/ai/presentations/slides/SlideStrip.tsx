/*
 * Shows the slides as thumbnails, each of which selects its slide by place. A press only tells the
 * state; the new index comes back as a prop, and the effect then brings that thumbnail into view.
 */
import { useEffect, useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { aspectFactor } from '../records/presentation.ts'
import { SlideView } from '../slide/SlideView.tsx'
import styles from './slides.module.css'
import type { SelectedSlideProps } from './slides-view-props.ts'

const thumbnailHeight = 60

/** All slides in small, to choose from, also while something runs. */
export function SlideStrip({ state, presentation, theme, index }: SelectedSlideProps) {
  const copyText = useCopyText()
  // The height is fixed and the width follows from it: at 16:9 a height of 60 gives about 107.
  const width = thumbnailHeight * aspectFactor(presentation)

  // Refs are set before effects run, so the effect already finds the newly selected thumbnail
  // here.
  const selected = useRef<HTMLDivElement>(null)
  // Begins with the first index, so the strip doesn't scroll when it appears, only after a change.
  const before = useRef(index)
  // It may have moved out of sight.
  useEffect(() => {
    if (before.current !== index) reveal(selected.current, 'nearest', 'center')
    before.current = index
  }, [index])

  // The id is the key where there is one, so a slide that moves keeps its element; its place
  // stands in for an empty id.
  return (
    <ScrollStrip>
      <InSteps by={4}>
        {presentation.slides.map((slide, place) => (
          <div key={slide.id || place} ref={place === index ? selected : undefined}>
            <Pressable
              className={styles.thumbnail}
              label={[copyText('اسلاید {n}', { n: place + 1 }), slide.title].filter(Boolean).join(': ')}
              aria-pressed={place === index}
              onPress={() => state.select(place)}
              data-testid={`slide-thumb-${place}`}
            >
              <SlideView {...{ slide, theme, width }} number={place + 1} deck={presentation} />
            </Pressable>
          </div>
        ))}
      </InSteps>
    </ScrollStrip>
  )
}
