/*
 * Models a robot from rounded boxes: a head with a dark face plate, a smaller body below, ears and
 * an aerial, with a speech bubble and sparks around it. Pairs such as eyes and ears come from one
 * call mapped over mirrored x values, so a change to one side reaches the other.
 */
import { foam, glow, ink, mint } from '../materials.ts'
import { roundedRect, spark } from '../outlines.ts'
import { arc, assembly, ball, bar, box, bubble, cord, puffed, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

/** A friendly helper with a glowing face. */
export function aiHero(): Picture {
  // The glowing eyes and mouth sit at z 1.24 and 1.26, ahead of the plate at 0.98; moved back,
  // they would sink into it.
  return {
    body: assembly(
      { turn: [4, -20, 0] },
      box([3.3, 2.6, 2.2], 0.95, foam),
      solid(roundedRect(2.65, 1.75, 0.7), ink, { depth: 0.5, edge: 0.2, at: [0, -0.02, 0.98] }),
      ...[-0.55, 0.55].map((x) => bar(0.34, 0.62, glow, { at: [x, 0.12, 1.24], depth: 0.12, edge: 0.05 })),
      cord(arc(0.34, 205, 335), 0.06, glow, { at: [0, -0.2, 1.26] }),
      ...[-1, 1].map((side) => ball(0.44, mint, { at: [1.72 * side, -0.05, 0] })),
      cord(
        [
          [0, 1.2, 0],
          [0, 1.75, 0],
        ],
        0.09,
        ink,
      ),
      ball(0.27, glow, { at: [0, 1.95, 0] }),
      box([2, 1.15, 1.4], 0.5, mint, { at: [0, -1.85, -0.05] }),
      puffed(spark(0.34), 0.24, foam, { at: [0, -1.85, 0.72] }),
      assembly(
        { at: [2.15, 1.75, 0.3], turn: [0, 6, 6] },
        bubble(1.7, 1.15, mint, { depth: 0.42 }),
        ...[-0.42, 0, 0.42].map((x) => ball(0.14, foam, { at: [x, 0, 0.24] })),
      ),
      puffed(spark(0.5), 0.4, mint, { at: [-2.2, 1.45, 0.2] }),
      puffed(spark(0.28), 0.22, foam, { at: [-2.55, 0.6, 0.5] }),
    ),
  }
}
