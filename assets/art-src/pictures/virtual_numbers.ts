import { foam, ink, mint, pine } from '../materials.ts'
import { rounded, roundedRect } from '../outlines.ts'
import { assembly, ball, bar, bubble, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function virtualNumbers(): Picture {
  const card = rounded(
    [
      [1.25, 1.75],
      [-0.35, 1.75],
      [-1.25, 0.85],
      [-1.25, -1.75],
      [1.25, -1.75],
    ],
    [0.36, 0.4, 0.4, 0.36, 0.36],
  )
  return {
    body: assembly(
      { turn: [3, -24, -6] },
      solid(card, ink, { depth: 0.34, edge: 0.13 }),
      solid(roundedRect(1.6, 1.5, 0.3), mint, { depth: 0.16, edge: 0.06, at: [0, -0.62, 0.17] }),
      ...[-0.25, 0.25].map((y) => bar(1.5, 0.07, pine, { at: [0, -0.62 + y, 0.25], depth: 0.05, edge: 0.02 })),
      bar(0.07, 1.4, pine, { at: [0, -0.62, 0.25], depth: 0.05, edge: 0.02 }),
      assembly(
        { at: [1.25, 1.2, 0.6], turn: [0, 0, 6] },
        bubble(1.9, 1.3, foam, { depth: 0.44 }),
        ...[-0.5, 0, 0.5].map((x) => ball(0.16, mint, { at: [x, 0, 0.24] })),
      ),
    ),
    tint: { hue: 72, darker: 0.04 },
  }
}
