import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SaveButton } from '#features/ai/hub/parts/SaveButton.tsx'
import type { ToolActions } from '#features/ai/hub/parts/tool-actions.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { displayTitle, type WrittenDocument } from '../records/written-document.ts'

interface TitleSheetProps {
  open: WrittenDocument
  maxLength: number
  actions: ToolActions
  /** True once it is stored. */
  save: (title: string) => Promise<boolean>
  close: () => void
}

export function TitleSheet({ open, maxLength, actions, save, close }: TitleSheetProps) {
  const copyText = useCopyText()
  const before = displayTitle(open)
  const [title, setTitle] = useState(before)
  const saveTitle = async () => {
    const text = title.trim()
    if (text === '' || text === before || (await save(text))) close()
  }
  return (
    <Column gap={16}>
      <AppTextField
        label={copyText('عنوان')}
        value={title}
        onChange={setTitle}
        onSubmit={() => void saveTitle()}
        maxLength={maxLength}
        keepsDigits
        enterKeyHint="done"
        data-testid="document-title-field"
      />
      <SaveButton actions={actions} onSave={() => void saveTitle()} data-testid="document-title-save" />
    </Column>
  )
}
