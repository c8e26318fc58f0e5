import { type ChangeEvent, type CompositionEvent, useState } from 'react'
import { applyFormatters, type InputFormatter } from './input-formatters.ts'

export type TextInput = HTMLInputElement | HTMLTextAreaElement

interface FormattedInput {
  readonly value: string
  readonly onChange: (text: string) => void
  readonly formatters: readonly InputFormatter[]
}

/**
 * Chromium keeps what was pasted in one piece, and lays all of it out again for each letter typed into it: with 20,000
 * Persian letters that takes a slow phone a second. What a script has set is cut into smaller pieces.
 */
const longPaste = 1000

/**
 * Props of a text input whose edits run through formatters. The owner always gets the formatted text; the field
 * itself waits until a word is composed, since a keyboard would write the word again after a change.
 */
export function useFormattedInput({ value, onChange, formatters }: FormattedInput) {
  const [composed, setComposed] = useState<{ shown: string; value: string }>()

  const accept = (input: TextInput, isComposing: boolean) => {
    const edited = { text: input.value, caret: input.selectionEnd ?? input.value.length }
    const next = applyFormatters(formatters, edited, value)
    setComposed(isComposing ? { shown: edited.text, value: next.text } : undefined)
    const isLongPaste = next.text.length - value.length > longPaste
    if (!isComposing && (isLongPaste || next.text !== edited.text)) {
      if (isLongPaste) input.value = ''
      input.value = next.text
      input.setSelectionRange(next.caret, next.caret)
    }
    if (next.text !== value) onChange(next.text)
  }

  return {
    value: composed?.value === value ? composed.shown : value,
    onChange: (event: ChangeEvent<TextInput>) =>
      accept(event.currentTarget, (event.nativeEvent as InputEvent).isComposing === true),
    onCompositionEnd: (event: CompositionEvent<TextInput>) => accept(event.currentTarget, false),
  }
}
