import { Children, type ReactNode, startTransition, useEffect, useState } from 'react'
import { afterNextFrame } from '#core/after-next-frame.ts'

/** How many of `total` are drawn by now: `by` at first, and as many more after each frame. */
export function useSteps(total: number, by = 1): number {
  const [count, setCount] = useState(by)
  useEffect(() => {
    if (count >= total) return
    return afterNextFrame(() => startTransition(() => setCount(count + by)))
  }, [count, total, by])
  return Math.min(count, total)
}

interface InStepsProps {
  /** How many are drawn at once. */
  by?: number
  /** They take the place of bones that one may have scrolled already: until all are drawn, that place stays in reach. */
  keepsScroll?: boolean
  children: ReactNode
}

/** Draws its children one after another, first those that one sees first: all at once would hold a cheap phone's screen. */
export function InSteps({ by, keepsScroll, children }: InStepsProps) {
  // One that is absent now keeps its place: when it comes, none that was drawn already has to go.
  const total = Children.count(children)
  const drawn = useSteps(total, by)
  return (
    <>
      {Children.map(children, (child, place) => (place < drawn ? child : null))}
      {keepsScroll && drawn < total && <div style={{ blockSize: '200vh' }} />}
    </>
  )
}
