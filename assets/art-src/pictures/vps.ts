import { foam, glow, ink, mint } from '../materials.ts'
import { assembly, ball, bar, box } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function vps(): Picture {
  const unit = (y: number, index: number) =>
    assembly(
      { at: [0, y, 0] },
      box([3.3, 0.88, 2.5], 0.2, ink),
      ball(0.14, glow, { at: [-1.2, 0, 1.22] }),
      ball(0.14, index === 1 ? foam : glow, { at: [-0.8, 0, 1.22] }),
      bar(1.25, 0.14, mint, { at: [0.75, 0.13, 1.25], depth: 0.06, edge: 0.025 }),
      bar(1.25, 0.14, mint, { at: [0.75, -0.13, 1.25], depth: 0.06, edge: 0.025 }),
    )
  return {
    body: assembly(
      { turn: [10, -34, 0] },
      ...[-1.02, 0, 1.02].map(unit),
      ...[-0.51, 0.51].map((y) => box([2.9, 0.3, 2.1], 0.05, mint, { at: [0, y, 0] })),
    ),
    float: 0,
  }
}
