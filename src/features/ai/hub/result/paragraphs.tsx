import type { ReactNode } from 'react'
import { breakLongWords } from '#ui/text/break-long-words.tsx'

/** A text as far apart at its blank lines as the parts of a `ResultSheet` are: it reads as one. */
export function paragraphs(text: string): ReactNode {
  const parts = text.trim().split(/\n\s*\n/)
  if (parts.length === 1) return text
  return parts.map((paragraph, index) => (
    <p key={index} style={index > 0 ? { marginBlockStart: 16 } : undefined}>
      {breakLongWords(paragraph)}
    </p>
  ))
}
