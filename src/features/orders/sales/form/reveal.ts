/** Scrolls to what has just appeared. */
export function reveal(element: Element | null | undefined, block: ScrollLogicalPosition) {
  const isMotionReduced = matchMedia('(prefers-reduced-motion: reduce)').matches
  element?.scrollIntoView({ block, behavior: isMotionReduced ? 'instant' : 'smooth' })
}
