import { Children, type ReactNode, startTransition, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useNearScreen } from '#ui/effects/use-near-screen.ts'

/** Enough to fill a screen. */
const portion = 10

/** Draws its children as one comes near them: hundreds at once would hold a cheap phone's screen for seconds. */
export function AsReached({ children }: { children: ReactNode }) {
  const [count, setCount] = useState(portion)
  const all = Children.toArray(children)
  return (
    <>
      {all.slice(0, count)}
      {count < all.length && <End key={count} onNear={() => startTransition(() => setCount(count + portion))} />}
    </>
  )
}

function End({ onNear }: { onNear: () => void }) {
  const end = useRef<HTMLDivElement>(null)
  const isNear = useNearScreen(end)
  const reach = useEffectEvent(onNear)
  useEffect(() => {
    if (isNear) reach()
  }, [isNear])
  return <div ref={end} />
}
