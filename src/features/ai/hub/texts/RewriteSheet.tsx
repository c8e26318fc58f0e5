import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ProseField } from '../input/ProseField.tsx'
import { useEditorDraft } from './EditorDraft.tsx'

export interface Instruction {
  /** The id of the part that it is for. */
  readonly about: string
  readonly instruction: string
}

export interface RewriteSheetProps {
  draft: Instruction
  /** Says whether it may be left to the AI. */
  label: string
  /** An example. */
  hint?: string
  confirmLabel: string
  /** Gets the trimmed instruction, which may be empty unless it `isRequired`. */
  onConfirm: (instruction: string) => void
  isRequired?: boolean
}

/** Takes what the AI is to change in a part of a text; `askInstruction` shows it. */
export function RewriteSheet(props: RewriteSheetProps) {
  const { draft, confirmLabel, onConfirm, isRequired, ...texts } = props
  const [{ instruction }, setEdited] = useEditorDraft(draft)
  const isMissing = isRequired && instruction.trim() === ''
  return (
    <Column gap={16}>
      <ProseField
        {...texts}
        value={instruction}
        onChange={(instruction) => setEdited({ ...draft, instruction })}
        minLines={2}
        maxLines={4}
        maxLength={300}
        autoFocus
        data-testid="rewrite-instruction"
      />
      <AppButton
        label={confirmLabel}
        icon={AiIcon}
        onPress={isMissing ? undefined : () => onConfirm(instruction.trim())}
        data-testid="rewrite-confirm"
      />
    </Column>
  )
}
