// Pages of full width in a strip that snaps to them. In a right-to-left strip positions count down from 0.

export const pageOf = (strip: HTMLElement): number => Math.round(Math.abs(strip.scrollLeft) / strip.clientWidth)

/** Turns to a page in a movement of its own: the browser's takes as long as it likes. */
export function glideTo(strip: HTMLElement, page: number) {
  const before = strip.scrollLeft
  const sign = getComputedStyle(strip).direction === 'rtl' ? -1 : 1
  strip.scrollTo({ left: sign * page * strip.clientWidth, behavior: 'instant' })
  // The pages start from where they were and come along.
  const from = { translate: `${strip.scrollLeft - before}px` }
  for (const child of strip.children) {
    child.animate([from, { translate: '0px' }], { duration: 320, easing: 'cubic-bezier(0.215, 0.61, 0.355, 1)' })
  }
}
