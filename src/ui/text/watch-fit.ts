/** Reads the widths, and gives what changes the box. */
type Fit<Box> = (box: Box) => () => void

/** Boxes whose lines must fit into them, with what to do when either changes its width. */
const adjustments = new WeakMap<Element, () => () => void>()

// One observer for all: it reports before the frame is painted, when widths can be read without another layout.
let observer: ResizeObserver | undefined

function adjust(entries: readonly ResizeObserverEntry[]) {
  const boxes = new Set(entries.map(({ target }) => (adjustments.has(target) ? target : target.parentElement!)))
  // All read first: reading after a change has the browser lay out the page again.
  const changes = [...boxes].map((box) => adjustments.get(box)?.())
  for (const change of changes) change?.()
}

/** Calls `fit` before the first painting and whenever the box or a line in it has changed its width. */
export function watchFit<Box extends HTMLElement>(box: Box, fit: Fit<Box>): () => void {
  observer ??= new ResizeObserver(adjust)
  adjustments.set(box, () => fit(box))
  const watched = [box, ...box.children]
  for (const element of watched) observer.observe(element)
  return () => {
    for (const element of watched) observer?.unobserve(element)
  }
}
