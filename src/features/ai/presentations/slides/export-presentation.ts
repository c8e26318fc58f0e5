import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { shareFile } from '#features/ai/hub/result/hand-over-file.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import type { PresentationBuilderState } from '../presentation-builder-state.ts'
import { hasOpenPlaces, withoutNotes } from '../records/open-places.ts'
import type { Presentation } from '../records/presentation.ts'
import { presentationRepositoryProvider } from '../records/presentation-repository.ts'

const askToGoOn = () =>
  showConfirmSheet({
    title: copyText('هنوز جای خالی هست'),
    message: copyText('در بعضی اسلایدها «……» مانده است. فایل را همین‌طور می‌خواهید؟'),
    confirmLabel: copyText('دریافت فایل'),
  })

/** Gives the user the PowerPoint file. */
export async function exportPresentation(state: PresentationBuilderState, { id, title, slides }: Presentation) {
  if (hasOpenPlaces(withoutNotes(slides)) && !(await askToGoOn())) return
  const repository = state.container.read(presentationRepositoryProvider)
  await state.actions.perform(
    'export',
    async ({ signal }) => {
      const file = await repository.exportPresentation(id, signal)
      state.track('presentation_downloaded', { slides: String(slides.length) })
      if (!signal.aborted) await shareFile(file, title)
    },
    { onRefused: tellRefusal },
  )
}
