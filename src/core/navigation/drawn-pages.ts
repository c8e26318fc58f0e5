import { startTransition, useEffect, useState } from 'react'
import { fetchCodeOf } from './lazy-page.ts'
import type { Navigator, Page } from './navigator.ts'

type Pages = Pick<Navigator['state'], 'tab' | 'tabs' | 'pages'>

interface DrawnPages extends Pages {
  /** Is drawn out of sight, to be shown as soon as it is laid out. */
  readonly coming: Page | undefined
  readonly showComing: () => void
}

const topOf = ({ tab, pages }: Pages): Page => pages.at(-1) ?? tab

const isSame = (one: Pages | undefined, other: Pages) => one?.tab === other.tab && one.pages === other.pages

/** How long the old page stays at most while the code of the next one is on its way, in milliseconds. */
const longestWait = 400

/**
 * The pages that show. One that was shown before is there at once. For a new one the old page stays until there is
 * something to show. React draws it in slices, it is laid out after that and painted last, so that nothing on the
 * screen stands still.
 */
export function useDrawnPages({ tab, tabs, pages }: Pages): DrawnPages {
  const [shown, setShown] = useState<Pages>({ tab, tabs, pages })
  const [next, setNext] = useState<Pages>()
  const [shownOnce] = useState(() => new Set<number>())
  const isShown = isSame(shown, { tab, tabs, pages })
  const isKnown = shownOnce.has(topOf({ tab, tabs, pages }).id)
  if (!isShown && isKnown) setShown({ tab, tabs, pages })

  useEffect(() => {
    shownOnce.add(topOf(shown).id)
  }, [shownOnce, shown])

  useEffect(() => {
    if (isShown || isKnown) return
    const asked = { tab, tabs, pages }
    let isAsked = true
    const draw = () => {
      if (isAsked) startTransition(() => setNext(asked))
    }
    const page = topOf(asked)
    const code = fetchCodeOf(page.route.build(page))
    const timer = code && setTimeout(draw, longestWait)
    if (code) code.then(draw, draw)
    else draw()
    return () => {
      isAsked = false
      clearTimeout(timer)
    }
  }, [isShown, isKnown, tab, tabs, pages])

  const isComing = !isShown && isSame(next, { tab, tabs, pages })
  return {
    ...shown,
    tabs: isComing ? tabs : shown.tabs,
    coming: isComing ? topOf(next!) : undefined,
    showComing: () => setShown(next!),
  }
}
