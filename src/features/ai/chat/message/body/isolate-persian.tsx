import type { ReactNode } from 'react'

/** Persian words, with the blanks between them. */
const persianRun =
  /([\u0600-\u06ff\ufb50-\ufdff\ufe70-\ufefc]+(?:[ \u200c]+[\u0600-\u06ff\ufb50-\ufdff\ufe70-\ufefc]+)*)/

/** Keeps the signs between Persian words of code in their place, or a value would change sides with its key. */
export function isolatePersian(code: string): ReactNode {
  const parts = code.split(persianRun)
  // Every second part is Persian.
  return parts.length === 1
    ? code
    : parts.map((part, index) => (index % 2 === 1 ? <bdi key={index}>{part}</bdi> : part))
}
