import { useState } from 'react'
import { isMotionReduced } from '#platform/reduced-motion.ts'
import type { Page } from './navigator.ts'

/** The page that comes in over the one beneath it, or leaves it. */
interface PageMotion {
  readonly kind: 'enter' | 'leave'
  readonly page: Page
}

function motionBetween(before: readonly Page[], after: readonly Page[]): PageMotion | undefined {
  const [was, is] = [before.at(-1), after.at(-1)]
  if (was?.id === is?.id || isMotionReduced()) return undefined
  if (is && after.at(-2)?.id === was?.id) return { kind: 'enter', page: is }
  if (was && before.at(-2)?.id === is?.id) return { kind: 'leave', page: was }
  return undefined
}

/** Follows the pages above the tab: only one page opened or closed at a time moves, everything else changes at once. */
export function usePageMotion(pages: readonly Page[]): [PageMotion | undefined, () => void] {
  const [seen, setSeen] = useState<{ pages: readonly Page[]; motion?: PageMotion }>({ pages })
  if (seen.pages !== pages) {
    const next = motionBetween(seen.pages, pages)
    // Closed while it still comes in, a page just goes: to leave it would first have to jump to its place.
    const motion = next?.page.id === seen.motion?.page.id ? undefined : next
    const isSameTop = seen.pages.at(-1)?.id === pages.at(-1)?.id
    setSeen({ pages, motion: isSameTop ? seen.motion : motion })
  }
  return [seen.motion, () => setSeen({ pages })]
}
