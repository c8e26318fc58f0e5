/*
 * Shows what can be done with the selected slide as a row of chips, each of which calls an edit
 * with the shared state and the slide. All of them are disabled while something runs. An action
 * beyond the slide limit or not offered by the tool is left out, while one that the deck doesn't
 * allow just now is only disabled.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { AddIcon, AiIcon, BackIcon, ContinueIcon, DeleteIcon, EditIcon, type IconDrawing } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { useIsBusy } from '../use-is-busy.ts'
import { addSlideAfter, deleteSlide, editSlide, moveSlide, rebuildSlide } from './slide-edits.tsx'
import type { SelectedSlideProps } from './slides-view-props.ts'

/** What can be done with the selected slide. */
export function SlideActions({ config, state, presentation, index }: SelectedSlideProps) {
  const copyText = useCopyText()
  const isBusy = useIsBusy(state)
  const { slides } = presentation
  // The index has to be that of an existing slide.
  const slide = slides[index]!
  // What act returns is dropped, so an edit has to deal with its own failures.
  const button = (name: string, label: string, icon: IconDrawing, act: () => unknown, isPossible = true) => (
    <ActionChip
      icon={icon}
      label={copyText(label)}
      danger={name === 'delete'}
      disabled={isBusy || !isPossible}
      onPress={() => void act()}
      data-testid={`slide-${name}`}
    />
  )
  // Of three slides the first can't go back and the third, at index 2, can't go forward. The last
  // one left can't be deleted, which keeps a slide at hand for the views that need one.
  return (
    <Row wrap gap={8}>
      {button('edit', 'ویرایش', EditIcon, () => editSlide(state, slide))}
      {button('back', 'انتقال به قبل', BackIcon, () => moveSlide(state, slide, index - 1), index > 0)}
      {button(
        'forward',
        'انتقال به بعد',
        ContinueIcon,
        () => moveSlide(state, slide, index + 1),
        index < slides.length - 1,
      )}
      {slides.length < config.maxSlides &&
        button('add', 'اسلاید بعد از این', AddIcon, () => addSlideAfter(state, slide))}
      {hasAction(config, 'slide') && button('rebuild', 'ساخت دوباره', AiIcon, () => rebuildSlide(state, slide))}
      {button('delete', 'حذف', DeleteIcon, () => deleteSlide(state, slide), slides.length > 1)}
    </Row>
  )
}
