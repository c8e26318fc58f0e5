import { startTransition, useEffect, useEffectEvent, useState } from 'react'
import { fetchCodeOf } from './lazy-page.ts'
import type { Navigator, Page } from './navigator.ts'

type Pages = Pick<Navigator['state'], 'tab' | 'tabs' | 'pages'>

interface DrawnPages extends Pages {
  /** Is drawn out of sight, to be shown as soon as it is laid out. */
  readonly coming: Page | undefined
  readonly showComing: () => void
}

const topOf = ({ tab, pages }: Pages): Page => pages.at(-1) ?? tab

/** How long the old page stays at most while the code of the next one is on its way, in milliseconds. */
const longestWait = 400

/**
 * The pages that show. One that was shown before is there at once. For a new one the old page stays until there is
 * something to show. React draws it in slices, it is laid out after that and painted last, so that nothing on the
 * screen stands still.
 */
export function useDrawnPages({ tab, tabs, pages }: Pages): DrawnPages {
  const top = topOf({ tab, tabs, pages })
  const { id } = top
  const [{ known, ...shown }, setShown] = useState({ tab, tabs, pages, known: [id] })
  const [drawnId, setDrawnId] = useState<number>()
  const isShown = shown.tab === tab && shown.pages === pages
  const isKnown = known.includes(id)
  const show = () => setShown({ tab, tabs, pages, known: isKnown ? known : [...known, id] })
  if (!isShown && isKnown) show()

  const fetchCode = useEffectEvent(() => fetchCodeOf(top.route.build(top)))
  const isNew = !isShown && !isKnown
  // Asked for again, renamed, or with other pages beneath it, it is still the same page: nothing begins anew.
  useEffect(() => {
    if (!isNew) return
    let isAsked = true
    const draw = () => {
      if (isAsked) startTransition(() => setDrawnId(id))
    }
    const code = fetchCode()
    const timer = code && setTimeout(draw, longestWait)
    if (code) code.then(draw, draw)
    else draw()
    return () => {
      isAsked = false
      clearTimeout(timer)
    }
  }, [isNew, id])

  const isComing = isNew && drawnId === id
  return {
    ...shown,
    tabs: isComing ? tabs : shown.tabs,
    coming: isComing ? top : undefined,
    showComing: show,
  }
}
