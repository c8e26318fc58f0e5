import { clipboard } from '#platform/clipboard.ts'
import type { TextInput } from './use-formatted-input.ts'

/** Writes the copied text at the caret, in place of what is selected, as if the user had pasted it. */
export async function pasteIntoField(field: TextInput | null): Promise<void> {
  const text = await clipboard.read()
  if (!field || !text) return
  field.setRangeText(text, field.selectionStart ?? 0, field.selectionEnd ?? field.value.length, 'end')
  field.dispatchEvent(new InputEvent('input', { bubbles: true, inputType: 'insertFromPaste' }))
  field.focus()
}
