/*
 * Lays three coins flat in a stack and leans a larger one in front, with a spark above.
 */
import { foam, ink, mint, pine } from '../materials.ts'
import { spark } from '../outlines.ts'
import { assembly, coin, puffed } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function aiCredit(): Picture {
  return {
    body: assembly(
      { turn: [6, -20, 0] },
      ...[0, 1, 2].map((i) =>
        coin(1.35, i === 1 ? mint : pine, ink, {
          at: [0.75 + [0.08, -0.06, 0.02][i]!, -1.25 + i * 0.46, -0.5],
          turn: [-90, 0, 30 * i],
        }),
      ),
      coin(1.55, mint, ink, { at: [-0.75, 0.1, 0.75], turn: [0, 14, 8] }),
      puffed(spark(0.6), 0.45, foam, { at: [1.25, 1.25, 0.3] }),
    ),
  }
}
