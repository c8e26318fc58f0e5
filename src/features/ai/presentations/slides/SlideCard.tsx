/*
 * Shows the selected slide as one large button that opens its editing, with its place and layout
 * named below. The outer box is measured first, and SlideView then scales the slide to that width.
 */
import { useId } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { useElementSize } from '#ui/layout/use-element-size.ts'
import { Text } from '#ui/text/Text.tsx'
import { aspectFactor } from '../records/presentation.ts'
import { SlideView } from '../slide/SlideView.tsx'
import { useIsBusy } from '../use-is-busy.ts'
import { editSlide } from './slide-edits.tsx'
import styles from './slides.module.css'
import type { SelectedSlideProps } from './slides-view-props.ts'

/** The selected slide, as wide as the page; a press edits it. */
export function SlideCard({ tool, config, state, presentation, theme, index }: SelectedSlideProps) {
  const copyText = useCopyText()
  const isBusy = useIsBusy(state)
  // Others see the slide too, but can't press it.
  const isCustomer = useToolAccess(tool) === 'customer'
  // The width is 0 until the box is measured. The box has the slide's aspect ratio by itself, so
  // it can keep the place free before the slide is drawn.
  const { width, ref } = useElementSize()
  const { slides } = presentation
  const slide = slides[index]!
  const number = index + 1
  // SlideView is hidden from screen readers, but a description may point at hidden content by its
  // id. So the slide's text is read out as what describes the button.
  const contentId = useId()
  // Without a title the label is just the number, with no colon after it.
  return (
    <Column gap={8}>
      <div ref={ref} style={{ aspectRatio: aspectFactor(presentation) }}>
        {width > 0 && (
          <Pressable
            className={styles.card}
            label={[copyText('ویرایش اسلاید {n}', { n: number }), slide.title].filter(Boolean).join(': ')}
            aria-describedby={contentId}
            disabled={isBusy || !isCustomer}
            onPress={() => void editSlide(state, slide)}
            data-testid="slide-card"
          >
            <SlideView {...{ slide, theme, number, width }} id={contentId} deck={presentation} />
          </Pressable>
        )}
      </div>
      <Text type="body-3" color="text-muted" data-testid="slide-place">
        {`${copyText('اسلاید {n} از {m}', { n: number, m: slides.length })} · ${optionLabel(config.layouts, slide.layout)}`}
      </Text>
    </Column>
  )
}
