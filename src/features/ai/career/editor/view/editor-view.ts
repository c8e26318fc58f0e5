import { useNotifierState } from '#core/state/react.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { templatesFor } from '../../career-tool-config.ts'
import type { Resume } from '../../resume.ts'
import type { ResumeEditorState } from '../resume-editor-state.ts'

/** What each part of the page gets. */
export interface EditorViewProps {
  readonly tool: AiToolDefinition
  readonly state: ResumeEditorState
  readonly resume: Resume
}

const useIsBeingWritten = (state: ResumeEditorState) => useNotifierState(state.document)?.status === 'generating'

/** While anything works on the resume, nothing else on the page can be changed or started. */
export function useIsBusy(state: ResumeEditorState): boolean {
  const { action } = useNotifierState(state.actions)
  return useIsBeingWritten(state) || action !== undefined
}

/** What the AI may do with this resume. */
export function useAiActions(state: ResumeEditorState): (action: string) => boolean {
  const { config } = useNotifierState(state)
  const isBeingWritten = useIsBeingWritten(state)
  return (action) => !isBeingWritten && config.features.has('ai_assist') && hasAction(config, action)
}

/** With only a few, the choice at the beginning was enough. */
export function useTemplateChoice({ state, resume }: Pick<EditorViewProps, 'state' | 'resume'>) {
  const templates = templatesFor(useNotifierState(state).config, resume.language)
  return templates.length > 3 ? templates : undefined
}
