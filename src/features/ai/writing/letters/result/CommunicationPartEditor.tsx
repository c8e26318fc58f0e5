import { useState } from 'react'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { SaveButton } from '#features/ai/hub/parts/SaveButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { type Communication, partText, textDirection } from '../communication.ts'
import { partLabel } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'

/** Has the user change a part by hand. The sheet closes once that is stored. */
export async function openPartEditor(container: Container, state: CommunicationWriterScreenState, part: string) {
  const open = state.document.state
  if (!open) return
  const label = partLabel(state.state.config, part)
  await showUserSheet(container, {
    title: copyText('ویرایش {x}', { x: label }),
    build: (close) => <CommunicationPartEditor {...{ state, open, part, label, close }} />,
  })
}

interface CommunicationPartEditorProps {
  state: CommunicationWriterScreenState
  /** As it was when the editor opened: what is typed stays whatever becomes of the text meanwhile. */
  open: Communication
  part: string
  label: string
  close: () => void
}

function CommunicationPartEditor({ state, open, part, label, close }: CommunicationPartEditorProps) {
  const [text, setText] = useState(partText(open, part))
  const isBody = part === 'body'
  const save = async () => {
    if (await state.editPart(part, text)) close()
  }
  return (
    <Column gap={12}>
      <AppTextField
        keepsDigits
        label={label}
        value={text}
        onChange={setText}
        dir={textDirection(open.language)}
        minLines={isBody ? 6 : 1}
        maxLines={isBody ? 16 : 6}
        maxLength={isBody ? 8000 : 600}
        textStyle={{ lineHeight: 1.8 }}
        data-testid="part-editor"
      />
      <SaveButton actions={state.actions} onSave={() => void save()} data-testid="part-editor-save" />
    </Column>
  )
}
