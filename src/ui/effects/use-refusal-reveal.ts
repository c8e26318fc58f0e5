import { type RefObject, useEffect, useRef } from 'react'
import { reveal } from './reveal.ts'

/** Scrolls to an element with every refused attempt: to its first error message, where it has one. */
export function useRefusalReveal(refusals: number): RefObject<HTMLDivElement | null> {
  const place = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (refusals > 0) reveal(place.current?.querySelector('[role="alert"]') ?? place.current, 'center')
  }, [refusals])
  return place
}
