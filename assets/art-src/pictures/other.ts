import { foam, ink, mint, pine } from '../materials.ts'
import { assembly, ball, box } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function other(): Picture {
  const size: [number, number, number] = [1.5, 1.5, 1.1]
  return {
    body: assembly(
      { turn: [4, -28, 0] },
      box(size, 0.42, ink, { at: [-0.88, 0.88, 0] }),
      ball(0.86, mint, { at: [0.95, 0.95, 0.15] }),
      box(size, 0.42, pine, { at: [-0.88, -0.88, 0] }),
      box(size, 0.42, foam, { at: [0.88, -0.88, 0] }),
    ),
  }
}
