import { foam, ink, mint } from '../materials.ts'
import { rounded, roundedRect } from '../outlines.ts'
import { assembly, puffed, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

/** A clapperboard with a play sign. */
export function toolVideo(): Picture {
  const stripes = [-1.15, -0.15, 0.85].map((x) =>
    solid(
      rounded(
        [
          [x, -0.26],
          [x + 0.46, -0.26],
          [x + 0.72, 0.26],
          [x + 0.26, 0.26],
        ],
        0.05,
      ),
      ink,
      { depth: 0.42, edge: 0.03 },
    ),
  )
  return {
    body: assembly(
      { turn: [3, -26, 0] },
      solid(roundedRect(3.6, 2.5, 0.42), ink, { depth: 0.55, edge: 0.2, at: [0, -0.5, 0] }),
      solid(roundedRect(3.6, 0.55, 0.16), mint, { depth: 0.5, edge: 0.08, at: [0, 0.98, 0] }),
      assembly(
        { at: [-1.72, 1.06, 0], turn: [0, 0, 13] },
        assembly(
          { at: [1.72, 0.3, 0] },
          solid(roundedRect(3.6, 0.55, 0.16), foam, { depth: 0.4, edge: 0.08 }),
          ...stripes,
        ),
      ),
      puffed(
        rounded(
          [
            [-0.62, 0.85],
            [-0.62, -0.85],
            [0.88, 0],
          ],
          0.24,
        ),
        0.75,
        mint,
        { at: [0, -0.55, 0.42] },
      ),
    ),
  }
}
