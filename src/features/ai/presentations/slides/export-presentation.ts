import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { shareFile } from '#features/ai/hub/result/hand-over-file.ts'
import type { PresentationBuilderState } from '../presentation-builder-state.ts'
import type { Presentation } from '../records/presentation.ts'
import { presentationRepositoryProvider } from '../records/presentation-repository.ts'

/** Gives the user the PowerPoint file. */
export async function exportPresentation(state: PresentationBuilderState, { id, title, slides }: Presentation) {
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
