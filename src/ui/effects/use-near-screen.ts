import { type RefObject, useEffect, useState } from 'react'

/** About as far as a flick of the thumb goes. Older web views know no `scrollMargin` and wait until it is in sight. */
const near = '800px'

/** What moves it up and down. Seen from further out it would be cut at the page's edge, however near it is. */
function scrollerOf(element: Element): Element | null {
  const { parentElement: parent } = element
  if (!parent) return null
  return ['auto', 'scroll'].includes(getComputedStyle(parent).overflowY) ? parent : scrollerOf(parent)
}

/** Whether the element has come near the screen yet: the time to load what it shows. */
export function useNearScreen(element: RefObject<Element | null>): boolean {
  const [wasNear, setWasNear] = useState(false)
  useEffect(() => {
    if (wasNear || !element.current) return
    const sight = new IntersectionObserver((entries) => entries.at(-1)?.isIntersecting && setWasNear(true), {
      root: scrollerOf(element.current),
      scrollMargin: near,
    })
    sight.observe(element.current)
    return () => sight.disconnect()
  }, [element, wasNear])
  return wasNear
}
