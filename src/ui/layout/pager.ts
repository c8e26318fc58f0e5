// Pages of full width in a strip that snaps to them. In a right-to-left strip positions count down from 0.

export const pageOf = (strip: HTMLElement): number => Math.round(Math.abs(strip.scrollLeft) / strip.clientWidth)

/** Where the strips that turn just now are to end. */
const goals = new WeakMap<HTMLElement, number>()

/** A field that gets the focus on its way in would pull the strip on to the page after it. */
function stayAtGoal({ currentTarget }: Event) {
  const strip = currentTarget as HTMLElement
  strip.scrollLeft = goals.get(strip) ?? strip.scrollLeft
}

/** Turns to a page in a movement of its own: the browser's takes as long as it likes. */
export function glideTo(strip: HTMLElement, page: number) {
  const before = strip.scrollLeft
  const sign = getComputedStyle(strip).direction === 'rtl' ? -1 : 1
  // The browser snaps to where a moving page seems to be: a change to the strip meanwhile would bring the one after it.
  strip.style.scrollSnapType = 'none'
  strip.scrollTo({ left: sign * page * strip.clientWidth, behavior: 'instant' })
  goals.set(strip, strip.scrollLeft)
  // Before anybody who listens reads the page.
  strip.addEventListener('scroll', stayAtGoal, { capture: true })
  // The pages start from where they were and come along.
  const from = { translate: `${strip.scrollLeft - before}px` }
  const moves = [...strip.children].map((child) =>
    child.animate([from, { translate: '0px' }], { duration: 320, easing: 'cubic-bezier(0.215, 0.61, 0.355, 1)' }),
  )
  const rest = () => {
    const isMoving = [...strip.children].some((child) => child.getAnimations().length > 0)
    if (isMoving) return
    strip.removeEventListener('scroll', stayAtGoal, { capture: true })
    strip.style.scrollSnapType = ''
  }
  void Promise.allSettled(moves.map(({ finished }) => finished)).then(rest)
}
