/*
 * Opens a sheet in which one part of the open text can be edited. `openPartEditor` collects the
 * label, language and current text, the sheet builds the editor around the draft, and saving ends
 * in `state.editPart`. The editor itself never touches the screen state, only the `save` it is
 * given.
 */
import { copyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { partText } from '../communication.ts'
import { partLabel } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'

/** Has the user change a part by hand. */
export async function openPartEditor(state: CommunicationWriterScreenState, part: string) {
  // Read directly, since hooks cannot be used outside a component. Label and language stay as they
  // were on opening; with no open text no sheet appears.
  const open = state.document.state
  if (!open) return
  const label = partLabel(state.state.config, part)
  const field = { part, label, language: open.language, actions: state.actions }
  await showEditorSheet(state, {
    title: copyText('ویرایش {x}', { x: label }),
    draft: partText(open, part),
    save: (text) => state.editPart(part, text),
    build: (draft, save) => <CommunicationPartEditor {...field} draft={draft} save={save} />,
  })
}

interface CommunicationPartEditorProps {
  part: string
  label: string
  language: string
  draft: string
  actions: ToolActions
  save: (text: string) => void
}

function CommunicationPartEditor({ part, label, language, draft, actions, save }: CommunicationPartEditorProps) {
  const [text, setText] = useEditorDraft(draft)
  // The body gets 6 to 16 lines and 8000 characters, any other part 1 to 6 lines and 600.
  const isBody = part === 'body'
  return (
    <Column gap={12}>
      <ProseField
        label={label}
        value={text}
        onChange={setText}
        language={language}
        minLines={isBody ? 6 : 1}
        maxLines={isBody ? 16 : 6}
        maxLength={isBody ? 8000 : 600}
        data-testid="part-editor"
      />
      <SaveButton actions={actions} onSave={() => save(text)} data-testid="part-editor-save" />
    </Column>
  )
}
