/*
 * Collects an optional instruction for an AI rewrite and hands it to the caller when the button is
 * pressed. The text lives in local state until then, and what happens with it afterwards is up to
 * `onConfirm`.
 */
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { AiIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'

/** Asks what the AI is to change in a section; it may be left to it. */
export function RewriteSheet({ onConfirm }: { onConfirm: (instruction: string) => void }) {
  const copyText = useCopyText()
  // Starts empty and may stay so. The text is trimmed on press, so a field with nothing but spaces
  // reaches `onConfirm` as ''.
  const [instruction, setInstruction] = useState('')
  return (
    <Column gap={16}>
      <AppTextField
        label={copyText('چه تغییری بدهد؟ (اختیاری)')}
        hint={copyText('مثلاً: کوتاهتر و با یک مثال')}
        value={instruction}
        onChange={setInstruction}
        minLines={2}
        maxLines={4}
        maxLength={300}
        keepsDigits
        data-testid="rewrite-instruction"
      />
      <AppButton
        label={copyText('نگارش دوباره')}
        icon={AiIcon}
        onPress={() => onConfirm(instruction.trim())}
        data-testid="rewrite-confirm"
      />
    </Column>
  )
}
