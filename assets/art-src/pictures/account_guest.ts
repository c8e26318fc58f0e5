/*
 * Stands a person before a dark disc with a raised ring, and sets a small bright badge at the
 * lower right. Two crossed bars of equal size make the plus on the badge, which lies furthest
 * forward.
 */
import { foam, ink, mint, pine } from '../materials.ts'
import { circle, ring } from '../outlines.ts'
import { assembly, bar, person, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function accountGuest(): Picture {
  return {
    body: assembly(
      { turn: [3, -24, 0] },
      solid(circle(2.1), ink, { depth: 0.4, edge: 0.18 }),
      solid(ring(2.12, 0.3), pine, { depth: 0.55, edge: 0.14 }),
      person(1.12, mint, { at: [0, -0.12, 0.75] }),
      assembly(
        { at: [1.55, -1.4, 0.95] },
        solid(circle(0.68), foam, { depth: 0.34, edge: 0.15 }),
        bar(0.72, 0.2, ink, { at: [0, 0, 0.2], edge: 0.05 }),
        bar(0.2, 0.72, ink, { at: [0, 0, 0.2], edge: 0.05 }),
      ),
    ),
  }
}
