import { ApiException } from '#core/api/api-exception.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { PresentationBuilderState } from '../presentation-builder-state.ts'
import type { Presentation } from '../records/presentation.ts'
import { presentationRepositoryProvider } from '../records/presentation-repository.ts'

/** Gives the user the PowerPoint file. */
export async function exportPresentation(state: PresentationBuilderState, { id, title, slides }: Presentation) {
  const share = async (signal: AbortSignal) => {
    const repository = state.container.read(presentationRepositoryProvider)
    const file = await repository.exportPresentation(id, { signal })
    state.track('presentation_downloaded', { slides: String(slides.length) })
    if (!signal.aborted) await shareSheet.share({ title, file })
  }
  await state.actions.perform(
    'export',
    async ({ signal }) => {
      try {
        await share(signal)
      } catch (failure) {
        if (failure instanceof ApiException) throw failure
        showToast(copyText('باز کردن فایل انجام نشد. دوباره تلاش کنید.'), 'danger')
      }
    },
    { onRefused: tellRefusal },
  )
}
