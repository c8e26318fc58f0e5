/*
 * Opens a sheet for editing one part of the selected variant. The starting draft and the save step
 * go to showEditorSheet, whose build callback receives a draft and a save function for the form.
 * The form offers saving only while the text holds more than whitespace.
 */
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { type AdContent, adLanguage, selectedVariant } from '../ad-content.ts'
import { adPartLabel } from '../ad-copy-config.ts'
import type { AdCopyScreenState } from '../ad-copy-screen-state.ts'

/** Has the user change a part of the chosen wording by hand. */
export function openAdPartEditor(state: AdCopyScreenState, open: AdContent, part: string) {
  // Reads state.state directly, as this runs on a press and not in a render. The label is
  // therefore fixed for as long as the sheet is open.
  const label = adPartLabel(state.state.config, part)
  const field = { label, language: adLanguage(open), actions: state.actions }
  // Without a selected variant, or when it lacks this part, the editor starts empty.
  return showEditorSheet(state, {
    title: label,
    draft: selectedVariant(open)?.parts.get(part) ?? '',
    save: (text) => state.editPart(part, text),
    build: (draft, save) => <AdPartEditor {...field} draft={draft} save={save} />,
  })
}

interface AdPartEditorProps {
  label: string
  language: string
  draft: string
  actions: ToolActions
  save: (text: string) => void
}

function AdPartEditor({ label, language, draft, actions, save }: AdPartEditorProps) {
  const [text, setText] = useEditorDraft(draft)
  // Only the saved text is trimmed. The field keeps the raw one, or a space typed at the end would
  // vanish at once.
  const typed = text.trim()
  return (
    <Column gap={16}>
      <ProseField
        hint={label}
        language={language}
        value={text}
        onChange={setText}
        minLines={2}
        maxLines={10}
        autoFocus
        data-testid="part-editor"
      />
      <SaveButton actions={actions} onSave={typed ? () => save(typed) : undefined} data-testid="part-save" />
    </Column>
  )
}
