import { foam, ink, mint, pine } from '../materials.ts'
import { circle, roundedRect } from '../outlines.ts'
import { assembly, bar, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function wallet(): Picture {
  return {
    body: assembly(
      { turn: [4, -26, 3] },
      solid(roundedRect(3.4, 2.4, 0.46), pine, { depth: 0.36, edge: 0.16, at: [0, 0, -0.26] }),
      solid(roundedRect(2.7, 1.8, 0.22), foam, { depth: 0.08, edge: 0.03, at: [-0.12, 0.98, -0.05], turn: [0, 0, 7] }),
      solid(roundedRect(2.7, 1.8, 0.22), mint, { depth: 0.08, edge: 0.03, at: [0.05, 0.66, 0.04], turn: [0, 0, 3] }),
      solid(roundedRect(3.5, 2.2, 0.46), ink, { depth: 0.4, edge: 0.18, at: [0, -0.15, 0.28] }),
      bar(1.2, 0.72, mint, { depth: 0.3, edge: 0.14, at: [1.32, -0.15, 0.48] }),
      solid(circle(0.17), foam, { depth: 0.14, edge: 0.06, at: [1.08, -0.15, 0.64] }),
    ),
  }
}
