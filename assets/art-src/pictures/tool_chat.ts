import { foam, ink, mint } from '../materials.ts'
import { assembly, ball, bubble } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function toolChat(): Picture {
  return {
    body: assembly(
      { turn: [4, -22, 0] },
      bubble(2.9, 2.1, ink, { side: -1, at: [0.75, 0.75, -0.5] }),
      bubble(3, 2.2, mint, { at: [-0.45, -0.45, 0.3], depth: 0.6, edge: 0.26 }),
      ...[-0.75, 0, 0.75].map((x) => ball(0.23, foam, { at: [x - 0.45, -0.45, 0.62] })),
    ),
  }
}
