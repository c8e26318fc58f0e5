import { foam, ink, mint, pine } from '../materials.ts'
import { rounded, roundedRect } from '../outlines.ts'
import { assembly, ball, bar, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

/** A small picture grows into a large one. */
export function toolUpscale(): Picture {
  const hills = rounded(
    [
      [-1.55, -1.4],
      [-1.55, -0.5],
      [-0.7, 0.35],
      [0.1, -0.45],
      [0.65, 0.05],
      [1.55, -0.75],
      [1.55, -1.4],
    ],
    [0.3, 0.1, 0.25, 0.1, 0.22, 0.1, 0.3],
  )
  const arrow = (turn: number) =>
    assembly(
      { turn: [0, 0, turn] },
      bar(1.1, 0.22, foam, { at: [0.42, 0, 0], depth: 0.22, edge: 0.1 }),
      ...[45, -45].map((tilt) =>
        bar(0.62, 0.22, foam, { at: [0.78, tilt > 0 ? -0.16 : 0.16, 0], turn: [0, 0, tilt], depth: 0.22, edge: 0.1 }),
      ),
    )
  return {
    body: assembly(
      { turn: [3, -26, 0] },
      solid(roundedRect(3.8, 3.4, 0.55), ink, { depth: 0.5, edge: 0.2 }),
      solid(roundedRect(3.3, 2.9, 0.36), pine, { depth: 0.08, edge: 0.03, at: [0, 0, 0.25] }),
      solid(hills, mint, { depth: 0.2, edge: 0.06, at: [0, 0, 0.35] }),
      ball(0.36, foam, { at: [-0.85, 0.85, 0.42] }),
      assembly(
        { at: [1.45, 1.25, 0.85] },
        solid(roundedRect(1.9, 1.9, 0.6), mint, { depth: 0.5, edge: 0.2 }),
        assembly({ at: [0, 0, 0.32] }, arrow(45), arrow(225)),
      ),
    ),
  }
}
