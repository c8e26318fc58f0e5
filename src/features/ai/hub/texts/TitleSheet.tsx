import { Column } from '#ui/layout/Column.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'
import { ProseField } from '../input/ProseField.tsx'
import { useEditorDraft } from './EditorDraft.tsx'
import { SaveButton } from './SaveButton.tsx'

interface TitleSheetProps {
  label: string
  draft: string
  /** The code of the language that it is in. */
  language?: string | null
  maxLength?: number
  actions: ToolActions
  /** Gets the trimmed title. */
  save: (title: string) => void
}

/** Gives a text another title, in a `showEditorSheet`. */
export function TitleSheet({ draft, actions, save, ...field }: TitleSheetProps) {
  const [title, setTitle] = useEditorDraft(draft)
  return (
    <Column gap={16}>
      <ProseField
        {...field}
        value={title}
        onChange={setTitle}
        onSubmit={() => save(title.trim())}
        enterKeyHint="done"
        autoFocus
        data-testid="document-title-field"
      />
      <SaveButton actions={actions} onSave={() => save(title.trim())} data-testid="document-title-save" />
    </Column>
  )
}
