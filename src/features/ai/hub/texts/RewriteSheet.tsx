import { useState } from 'react'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ProseField } from '../input/ProseField.tsx'

interface RewriteSheetProps {
  /** Says whether it may be left to the AI. */
  label: string
  /** An example. */
  hint?: string
  confirmLabel: string
  maxLength?: number
  /** Gets the trimmed instruction, which may be empty unless it `isRequired`: `close` of the sheet that shows this. */
  onConfirm: (instruction: string) => void
  isRequired?: boolean
}

/** Asks what the AI is to change in a part of a text. */
export function RewriteSheet({ confirmLabel, maxLength = 300, onConfirm, isRequired, ...texts }: RewriteSheetProps) {
  const [instruction, setInstruction] = useState('')
  const isMissing = isRequired && instruction.trim() === ''
  return (
    <Column gap={16}>
      <ProseField
        {...texts}
        value={instruction}
        onChange={setInstruction}
        minLines={2}
        maxLines={4}
        maxLength={maxLength}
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
