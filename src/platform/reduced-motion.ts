/** What the phone says when its user wants nothing to move. */
export const reducedMotionQuery = '(prefers-reduced-motion: reduce)'

/** For what moves without a style sheet. */
export const isMotionReduced = () => matchMedia(reducedMotionQuery).matches
