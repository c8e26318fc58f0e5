import { isMotionReduced } from '#platform/reduced-motion.ts'

/** Scrolls to what matters now. */
export function reveal(
  element: Element | null | undefined,
  block: ScrollLogicalPosition,
  inline: ScrollLogicalPosition = 'nearest',
) {
  element?.scrollIntoView({ block, inline, behavior: isMotionReduced() ? 'instant' : 'smooth' })
}
