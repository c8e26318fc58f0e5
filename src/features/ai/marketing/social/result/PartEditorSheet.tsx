/*
 * Opens a sheet with one text field for a part of the post, be it a long body or a row of
 * hashtags. Label, hint and current text are prepared before the sheet opens, the text coming from
 * `editedPart`. The sheet then keeps what is typed as a draft, and the save button passes it on to
 * `editPart`.
 */
import { copyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { editedPart } from '../social-content.ts'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import { socialPartLabel } from './part-labels.ts'

/** Has the user change a part by hand. It may be emptied. */
export async function openPartEditor(state: SocialContentScreenState, part: string) {
  const open = state.document.state
  if (!open) return
  const label = copyText(socialPartLabel(part))
  // Long parts get 6 to 16 lines, the others 2 to 6. Only hashtags carry a note, with the limit
  // read from the config as the sheet opens.
  const field = {
    label,
    isLong: part === 'body' || part === 'caption',
    note:
      part === 'hashtags'
        ? copyText('هشتگ‌ها را با فاصله جدا کنید؛ حداکثر {n} هشتگ.', { n: state.state.config.maxHashtags })
        : undefined,
    actions: state.actions,
  }
  await showEditorSheet(state, {
    title: copyText('ویرایش {p}', { p: label }),
    draft: editedPart(open, part),
    // Hashtags arrive here as one string too, not as a list.
    save: (text) => state.editPart(part, text),
    build: (draft, save) => <PartEditorSheet {...field} draft={draft} save={save} />,
  })
}

interface PartEditorSheetProps {
  label: string
  isLong: boolean
  note?: string
  draft: string
  actions: ToolActions
  save: (text: string) => void
}

function PartEditorSheet({ label, isLong, note, draft, actions, save }: PartEditorSheetProps) {
  const [text, setText] = useEditorDraft(draft)
  return (
    <Column gap={12}>
      <ProseField
        label={label}
        note={note}
        value={text}
        onChange={setText}
        minLines={isLong ? 6 : 2}
        maxLines={isLong ? 16 : 6}
        data-testid="part-editor"
      />
      <SaveButton actions={actions} onSave={() => save(text)} data-testid="part-editor-save" />
    </Column>
  )
}
