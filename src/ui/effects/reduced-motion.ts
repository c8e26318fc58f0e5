import { useMediaQuery } from '#ui/layout/use-media-query.ts'

const query = '(prefers-reduced-motion: reduce)'

/** For what a style sheet cannot stop. */
export const useReducedMotion = () => useMediaQuery(query)

/** The same for what moves outside React. */
export const isMotionReduced = () => matchMedia(query).matches
