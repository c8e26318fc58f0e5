import { flushSync } from 'react-dom'

/** Keeps what was pressed under the finger while a change adds or removes something above it. */
export function holdInPlace(element: HTMLElement | null, change: () => void) {
  const before = element?.getBoundingClientRect().top ?? 0
  flushSync(change)
  const after = element?.getBoundingClientRect().top ?? 0
  element?.closest('main')?.scrollBy({ top: after - before, behavior: 'instant' })
}
