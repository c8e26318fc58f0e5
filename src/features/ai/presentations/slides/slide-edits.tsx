import { copyText } from '#core/theme/copy-text.ts'
import { askOption } from '#features/ai/hub/result/ask-option.tsx'
import { askInstruction } from '#features/ai/hub/texts/ask-instruction.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { editedOver } from '#features/ai/hub/texts/keep-typed.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { SlideEditorSheet } from '../editor/SlideEditorSheet.tsx'
import { buildEditedSlide, type SlideForm, slideForm } from '../editor/slide-form.ts'
import type { PresentationBuilderState } from '../presentation-builder-state.ts'
import type { Presentation } from '../records/presentation.ts'
import { type Slide, slideJson } from '../records/slide.ts'

// What users change by hand. Each tells whether it is stored already, should an answer have been lost.

const slidesOf = ({ document }: PresentationBuilderState): readonly Slide[] => document.state?.slides ?? []

const placeOf = (slides: readonly Slide[], { id }: Slide) => slides.findIndex((slide) => slide.id === id)

export const editSlide = (state: PresentationBuilderState, slide: Slide) =>
  showEditorSheet<SlideForm>(state, {
    title: copyText('ویرایش اسلاید'),
    draft: slideForm(slide),
    save: (edited) => {
      const latest = slidesOf(state)[placeOf(slidesOf(state), slide)] ?? slide
      const form = editedOver(slideForm(latest), { opened: slideForm(slide), edited })
      return saveSlide(state, buildEditedSlide(latest, form))
    },
    build: (draft, save) => (
      <SlideEditorSheet
        draft={draft}
        language={state.document.state?.language}
        config={state.config}
        actions={state.actions}
        save={save}
      />
    ),
  })

async function saveSlide(state: PresentationBuilderState, edited: Slide): Promise<boolean> {
  const json = slideJson(edited)
  const isStored = ({ slides }: Presentation) => {
    const present = slides[placeOf(slides, edited)]
    return present !== undefined && JSON.stringify(slideJson(present)) === JSON.stringify(json)
  }
  const isDone = await state.document.edit('update_slide', { slide_id: edited.id, slide: json }, { isStored })
  if (isDone) showToast(copyText('اسلاید ذخیره شد.'), 'success')
  return isDone
}

export const moveSlide = (state: PresentationBuilderState, { id }: Slide, to: number) =>
  state.document.edit('move_slide', { slide_id: id, to }, { isStored: ({ slides }) => slides[to]?.id === id })

export async function addSlideAfter(state: PresentationBuilderState, slide: Slide) {
  const { layouts } = state.config
  const usual = { key: 'bullets', label: copyText('فهرست نکات') }
  const title = copyText('چیدمان اسلاید تازه')
  const layout = await askOption(state.container, title, layouts.length > 0 ? layouts : [usual])
  if (layout === undefined || !state.isOpen) return
  const before = slidesOf(state)
  const addedIn = ({ slides }: Pick<Presentation, 'slides'>) => {
    const next = slides[placeOf(slides, slide) + 1]
    return slides.length === before.length + 1 && next && placeOf(before, next) < 0 ? next : undefined
  }
  const fields = { slide_id: slide.id, layout, title: copyText('اسلاید تازه') }
  const isStored = (latest: Presentation) => addedIn(latest) !== undefined
  if (!(await state.document.edit('add_slide', fields, { isStored })) || !state.isOpen) return
  const added = addedIn({ slides: [...slidesOf(state)] })
  if (!added) return
  state.select(placeOf(slidesOf(state), added))
  await editSlide(state, added)
}

export async function deleteSlide(state: PresentationBuilderState, slide: Slide) {
  const isConfirmed = await showConfirmSheet({
    title: copyText('حذف اسلاید'),
    message: copyText('این اسلاید از ارائه حذف شود؟ از فهرست نسخه‌ها برمی‌گردد.'),
    confirmLabel: copyText('حذف'),
    danger: true,
  })
  if (!isConfirmed || !state.isOpen) return
  const isStored = ({ slides }: Presentation) => placeOf(slides, slide) < 0
  await state.document.edit('delete_slide', { slide_id: slide.id }, { isStored })
}

export const rebuildSlide = (state: PresentationBuilderState, { id }: Slide) =>
  askInstruction(state, {
    title: copyText('ساخت دوبارهٔ این اسلاید'),
    about: [state.document.state?.id, id].join('/'),
    label: copyText('چه تغییری بدهد؟ (اختیاری)'),
    hint: copyText('مثلاً: خط آخر را حذف کن'),
    confirmLabel: copyText('ساخت دوباره'),
    run: (instruction) => state.rebuildSlide(id, instruction),
  })

export async function setTheme(state: PresentationBuilderState, open: Presentation, theme: string) {
  if (theme === open.theme) return
  const { font } = state.state.settings
  const isStored = (latest: Presentation) => latest.theme === theme
  await state.document.edit('set_theme', { theme, ...(font && { font }) }, { isStored })
}
