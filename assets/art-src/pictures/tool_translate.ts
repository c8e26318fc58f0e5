import { foam, ink, mint } from '../materials.ts'
import { assembly, ball, bar, bubble, hoop } from '../parts.ts'
import type { Picture } from '../studio.ts'

/** The world in one conversation. */
export function toolTranslate(): Picture {
  return {
    body: assembly(
      { turn: [4, -20, 0] },
      assembly(
        { at: [-0.3, 0.25, -0.3], turn: [16, 0, 14] },
        ball(1.7, ink),
        hoop(1.7, 0.075, mint, { turn: [90, 0, 0] }),
        ...[-0.85, 0.85].map((y) => hoop(1.47, 0.075, mint, { at: [0, y, 0], turn: [90, 0, 0] })),
        ...[20, 80, 140].map((turn) => hoop(1.7, 0.075, mint, { turn: [0, turn, 0] })),
      ),
      assembly(
        { at: [1.1, -1.05, 1.45] },
        bubble(2.2, 1.5, foam, { side: -1, depth: 0.5 }),
        bar(1.2, 0.2, mint, { at: [0, 0.22, 0.28], depth: 0.12 }),
        bar(0.8, 0.2, ink, { at: [0.2, -0.2, 0.28], depth: 0.12 }),
      ),
    ),
  }
}
