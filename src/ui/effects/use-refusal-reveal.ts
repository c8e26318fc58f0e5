import { type RefObject, useEffect, useRef } from 'react'
import { reveal } from './reveal.ts'

/** For the element around a form: scrolls to its first error message with every refused attempt. */
export function useRefusalReveal(refusals: number): RefObject<HTMLDivElement | null> {
  const form = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (refusals > 0) reveal(form.current?.querySelector('[role="alert"]'), 'center')
  }, [refusals])
  return form
}
