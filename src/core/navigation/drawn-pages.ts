import { startTransition, useEffect, useState } from 'react'
import { fetchCodeOf } from './lazy-page.ts'
import type { Navigator, Page } from './navigator.ts'

type Pages = Pick<Navigator['state'], 'tab' | 'tabs' | 'pages'>

const topOf = ({ tab, pages }: Pages): Page => pages.at(-1) ?? tab

/** How long the old page stays at most while the code of the next one is on its way, in milliseconds. */
const longestWait = 400

/**
 * The pages that show. One that was shown before is there at once. For a new one the old page stays until there is
 * something to show, and React draws it in slices, so that nothing on the screen stands still.
 */
export function useDrawnPages({ tab, tabs, pages }: Pages): Pages {
  const [drawn, setDrawn] = useState<Pages>({ tab, tabs, pages })
  const [shownOnce] = useState(() => new Set<number>())
  const isDrawn = drawn.tab === tab && drawn.pages === pages
  const isKnown = shownOnce.has(topOf({ tab, tabs, pages }).id)
  if (!isDrawn && isKnown) setDrawn({ tab, tabs, pages })

  useEffect(() => {
    shownOnce.add(topOf(drawn).id)
  }, [shownOnce, drawn])

  useEffect(() => {
    if (isDrawn || isKnown) return
    const asked = { tab, tabs, pages }
    let isAsked = true
    const draw = () => {
      if (isAsked) startTransition(() => setDrawn(asked))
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
  }, [isDrawn, isKnown, tab, tabs, pages])
  return drawn
}
