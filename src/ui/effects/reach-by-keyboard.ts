const takesFocus = ':is(a[href], button, input, select, textarea, [tabindex]):not(:disabled, [tabindex="-1"])'

/**
 * As the `ref` of what scrolls, with all its content in one element: it takes the focus itself as long as nothing in it
 * does, or a keyboard could not scroll it.
 */
export function reachByKeyboard(scroller: HTMLElement | null) {
  if (!scroller) return
  // What comes and goes in it changes its length.
  const observer = new ResizeObserver(() => {
    if (scroller.querySelector(takesFocus)) scroller.removeAttribute('tabindex')
    else scroller.tabIndex = 0
  })
  observer.observe(scroller.firstElementChild!)
  return () => observer.disconnect()
}
