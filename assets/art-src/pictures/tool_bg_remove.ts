import { foam, ink, mint, pine } from '../materials.ts'
import { roundedRect } from '../outlines.ts'
import { assembly, person, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

/** A person steps out of a picture whose background is gone. */
export function toolBgRemove(): Picture {
  const squares = [-1.5, -0.5, 0.5, 1.5].flatMap((x, i) =>
    [-1.5, -0.5, 0.5, 1.5].map((y, j) =>
      solid(roundedRect(0.74, 0.74, 0.14), (i + j) % 2 ? foam : pine, {
        depth: 0.1,
        edge: 0.03,
        at: [x * 0.8, y * 0.8, 0.24],
      }),
    ),
  )
  return {
    body: assembly(
      { turn: [3, -26, 0] },
      solid(roundedRect(3.8, 3.8, 0.6), ink, { depth: 0.5, edge: 0.2 }),
      ...squares,
      person(1.15, mint, { at: [0.1, -0.35, 1.1] }),
    ),
  }
}
