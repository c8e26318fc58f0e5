import { useSyncExternalStore } from 'react'

const query = '(prefers-reduced-motion: reduce)'

const subscribe = (redraw: () => void) => {
  const setting = matchMedia(query)
  setting.addEventListener('change', redraw)
  return () => setting.removeEventListener('change', redraw)
}

/** For what a style sheet cannot stop. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, () => matchMedia(query).matches)
