import { isMotionReduced } from './reduced-motion.ts'

/** Scrolls to what has just appeared. */
export function reveal(element: Element | null | undefined, block: ScrollLogicalPosition) {
  element?.scrollIntoView({ block, behavior: isMotionReduced() ? 'instant' : 'smooth' })
}
