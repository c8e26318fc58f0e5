import { reducedMotionQuery } from '#platform/reduced-motion.ts'
import { useMediaQuery } from '#ui/layout/use-media-query.ts'

/** For what a style sheet cannot stop. */
export const useReducedMotion = () => useMediaQuery(reducedMotionQuery)
