import { foam, ink, mint } from '../materials.ts'
import { rounded, type Corner } from '../outlines.ts'
import { arc, assembly, ball, cord, puffed, solid } from '../parts.ts'
import type { Finish } from '../materials.ts'
import type { Picture } from '../studio.ts'

function face(skin: Finish, features: Finish) {
  const outline: Corner[] = [[-1, 1.2], [-1, -0.25], [-0.45, -1.25], [0.45, -1.25], [1, -0.25], [1, 1.2]]
  return [
    solid(rounded(outline, [0.75, 0.6, 0.5, 0.5, 0.6, 0.75]), skin, { depth: 0.6, edge: 0.26 }),
    ...[-0.4, 0.4].map((x) => ball(0.15, features, { at: [x, 0.25, 0.28] })),
    cord(arc(0.4, 215, 325), 0.07, features, { at: [0, -0.2, 0.32] }),
  ]
}

function arrow(turn: number) {
  return assembly(
    { turn: [0, 0, turn] },
    cord(arc(2.05, 50, 115), 0.13, foam),
    puffed(rounded([[0, 0.36], [0, -0.36], [0.52, 0]], 0.1), 0.3, foam, { at: [1.42, 1.48, 0], turn: [0, 0, -44] }),
  )
}

export function toolFaceswap(): Picture {
  return {
    body: assembly(
      { turn: [2, -22, 0] },
      assembly({ at: [0.78, 0.35, -0.45], turn: [0, 0, -7] }, ...face(ink, mint)),
      assembly({ at: [-0.78, -0.3, 0.35], turn: [0, 0, 7] }, ...face(mint, ink)),
      arrow(0),
      arrow(180),
    ),
  }
}
