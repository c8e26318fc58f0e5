import { type Finish, foam, ink, mint } from '../materials.ts'
import { rounded, roundedRect } from '../outlines.ts'
import { arc, assembly, ball, cord, puffed, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

function face(skin: Finish, features: Finish) {
  return [
    solid(roundedRect(2.05, 2.5, 1), skin, { depth: 0.7, edge: 0.3 }),
    ...[-0.38, 0.38].map((x) => ball(0.16, features, { at: [x, 0.25, 0.33] })),
    cord(arc(0.42, 215, 325), 0.08, features, { at: [0, -0.15, 0.37] }),
  ]
}

function arrow(turn: number) {
  return assembly(
    { at: [0, 0, 0.75], turn: [0, 0, turn] },
    cord(arc(2.1, 44, 108), 0.17, foam),
    puffed(
      rounded(
        [
          [-0.1, 0.52],
          [-0.1, -0.52],
          [0.7, 0],
        ],
        0.12,
      ),
      0.5,
      foam,
      { at: [1.57, 1.4, 0], turn: [0, 0, -50] },
    ),
  )
}

export function toolFaceswap(): Picture {
  return {
    body: assembly(
      { turn: [2, -22, 0] },
      assembly({ at: [0.74, 0.4, -0.45], turn: [0, 0, -7], scale: 0.92 }, ...face(ink, mint)),
      assembly({ at: [-0.66, -0.2, 0.35], turn: [0, 0, 7], scale: 0.92 }, ...face(mint, ink)),
      arrow(0),
      arrow(180),
    ),
  }
}
