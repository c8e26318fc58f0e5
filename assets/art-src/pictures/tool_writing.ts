import { foam, ink, mint, pine } from '../materials.ts'
import { roundedRect } from '../outlines.ts'
import { assembly, bar, solid, turned } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function toolWriting(): Picture {
  return {
    body: assembly(
      { turn: [3, -26, 3] },
      solid(roundedRect(3, 3.9, 0.45), ink, { depth: 0.4, edge: 0.16 }),
      ...[1.2, 0.6, 0, -0.6].map((y, i) =>
        bar([2.1, 2.1, 1.6, 1][i]!, 0.24, i === 0 ? mint : pine, {
          at: [(2.1 - [2.1, 2.1, 1.6, 1][i]!) / 2, y, 0.22],
          depth: 0.12,
        }),
      ),
      assembly(
        { at: [0.75, -0.7, 0.75], turn: [0, 8, -42] },
        turned(
          [
            [0, -1.75],
            [0.07, -1.7],
            [0.14, -1.5],
          ],
          ink,
        ),
        turned(
          [
            [0.14, -1.5],
            [0.38, -0.95],
          ],
          foam,
        ),
        turned(
          [
            [0.38, -0.95],
            [0.4, -0.9],
            [0.4, 1.35],
          ],
          mint,
        ),
        turned(
          [
            [0.4, 1.35],
            [0.44, 1.37],
            [0.44, 1.6],
            [0.4, 1.62],
          ],
          foam,
        ),
        turned(
          [
            [0.4, 1.62],
            [0.4, 1.95],
            [0.34, 2.1],
            [0.2, 2.18],
            [0, 2.2],
          ],
          pine,
        ),
      ),
    ),
  }
}
