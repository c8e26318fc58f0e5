import { type ChangeEvent, type CompositionEvent, useState } from 'react'
import { applyFormatters, type InputFormatter } from './input-formatters.ts'

export type TextInput = HTMLInputElement | HTMLTextAreaElement

interface FormattedInput {
  readonly value: string
  readonly onChange: (text: string) => void
  readonly formatters: readonly InputFormatter[]
}

/**
 * Props of a text input whose edits run through formatters. The owner always gets the formatted text; the field
 * itself waits until a word is composed, since a keyboard would write the word again after a change.
 */
export function useFormattedInput({ value, onChange, formatters }: FormattedInput) {
  const [composed, setComposed] = useState<{ shown: string; value: string }>()

  const accept = (input: TextInput, isComposing: boolean) => {
    const edited = { text: input.value, caret: input.selectionStart ?? input.value.length }
    const next = applyFormatters(formatters, edited, value)
    setComposed(isComposing ? { shown: edited.text, value: next.text } : undefined)
    if (!isComposing && next.text !== edited.text) {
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
