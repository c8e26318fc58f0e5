/*
 * Edits a document's title in local state and passes it to the caller. Submitting from the
 * keyboard and pressing the save button both call `save` with the trimmed title, so a change to
 * one path belongs in the other too.
 */
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Column } from '#ui/layout/Column.tsx'

interface TitleSheetProps {
  draft: string
  maxLength: number
  actions: ToolActions
  save: (title: string) => void
}

export function TitleSheet({ draft, maxLength, actions, save }: TitleSheetProps) {
  const copyText = useCopyText()
  // `draft` only seeds the state; a later change of the prop does not replace what the user has
  // typed.
  const [title, setTitle] = useState(draft)
  return (
    <Column gap={16}>
      <AppTextField
        label={copyText('عنوان')}
        value={title}
        onChange={setTitle}
        onSubmit={() => save(title.trim())}
        maxLength={maxLength}
        keepsDigits
        enterKeyHint="done"
        data-testid="document-title-field"
      />
      <SaveButton actions={actions} onSave={() => save(title.trim())} data-testid="document-title-save" />
    </Column>
  )
}
