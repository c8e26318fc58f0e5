import { clipboard } from '#platform/clipboard.ts'
import type { TextInput } from './use-formatted-input.ts'

/**
 * Writes the copied text at the caret, in place of what is selected, as if the user had pasted it. False when there is
 * nothing to paste.
 */
export async function pasteIntoField(field: TextInput | null): Promise<boolean> {
  const text = await clipboard.read()
  if (!text?.trim()) return false
  if (!field) return true
  field.setRangeText(text, field.selectionStart ?? 0, field.selectionEnd ?? field.value.length, 'end')
  field.dispatchEvent(new InputEvent('input', { bubbles: true, inputType: 'insertFromPaste' }))
  field.focus()
  return true
}
