import { type ReactNode, useEffect, useRef } from 'react'
import { reveal } from '#ui/effects/reveal.ts'

/** Below a long text nobody would see what has come there: so the page moves to it, past the bar that floats over it. */
export function Revealed({ children }: { children: ReactNode }) {
  const place = useRef<HTMLDivElement>(null)
  useEffect(() => reveal(place.current, 'nearest'), [])
  return (
    <div ref={place} style={{ scrollMarginBlock: '12px 96px' }}>
      {children}
    </div>
  )
}
