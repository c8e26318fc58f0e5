/*
 * Shows two cards, a dark one behind and a bright one in front wrapped in crossed ribbons with a
 * bow. The ribbons and bow share a group with the front card, so they tilt with it.
 */
import { foam, ink, mint } from '../materials.ts'
import { rounded, roundedRect } from '../outlines.ts'
import { assembly, ball, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function giftCards(): Picture {
  // Side mirrors both the shape and its turns, so one drawing serves for the two halves of the
  // bow, which meet at the knot.
  const loop = (side: 1 | -1) => {
    const outline = rounded(
      [
        [0, 0],
        [0.95 * side, 0.5],
        [0.95 * side, -0.42],
      ],
      [0.12, 0.3, 0.3],
    )
    const hole = rounded(
      [
        [0.34 * side, 0.02],
        [0.74 * side, 0.22],
        [0.74 * side, -0.16],
      ],
      0.08,
    )
    // The hole must be added before the outline is made solid, since the geometry is built from it
    // at that moment.
    outline.holes.push(hole)
    return solid(outline, foam, { depth: 0.3, edge: 0.07, at: [0, 0, 0.22], turn: [0, -14 * side, 14 * side] })
  }
  return {
    body: assembly(
      { turn: [2, -24, 0] },
      solid(roundedRect(3.5, 2.3, 0.32), ink, { depth: 0.2, edge: 0.08, at: [0.3, 0.62, -0.5], turn: [0, 0, -14] }),
      assembly(
        { turn: [0, 0, 8], at: [-0.1, -0.2, 0.1] },
        solid(roundedRect(3.5, 2.3, 0.32), mint, { depth: 0.22, edge: 0.09 }),
        solid(roundedRect(0.34, 2.34, 0.1), foam, { depth: 0.3, edge: 0.05, at: [-0.75, 0, 0] }),
        solid(roundedRect(3.54, 0.34, 0.1), foam, { depth: 0.28, edge: 0.05, at: [0, 0.3, 0] }),
        assembly({ at: [-0.75, 0.3, 0.08] }, loop(1), loop(-1), ball(0.23, foam, { at: [0, 0, 0.26] })),
      ),
    ),
    tint: { hue: 8, darker: 0.2 },
  }
}
