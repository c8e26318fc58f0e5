import { shareFile } from '#features/ai/hub/result/hand-over-file.ts'
import { makeExport } from '#features/ai/hub/texts/server-export.ts'
import type { Resume } from '../../resume.ts'
import type { ResumeEditorState } from '../resume-editor-state.ts'

export type ResumeFormat = 'pdf' | 'docx'

/** Has the server make a file of the resume as it stands now, and hands it on. */
export async function exportResume(state: ResumeEditorState, { title }: Resume, format: ResumeFormat) {
  const { container, repository, resumeId } = state
  const file = await state.actions.perform(`export:${format}`, async ({ signal }) => {
    await state.storeTyped()
    const path = `${repository.pathOf(resumeId)}/exports`
    return makeExport(container, path, { body: { format } }, { signal, name: 'resume' })
  })
  if (!file) return
  state.track('document_downloaded', { format })
  await shareFile(file, title ?? undefined)
}
