import type { TouchEvent } from 'react'

/** For the movement of a finger on content: the phone's keyboard would cover half of what the user looks for. */
export function hideKeyboard({ target }: TouchEvent) {
  const field = document.activeElement as HTMLElement | null
  // A finger in the field itself moves its text.
  if (field !== target) field?.blur()
}
