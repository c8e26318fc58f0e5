import { foam, glow, ink, mint, pine } from '../materials.ts'
import { assembly, ball, bar, box } from '../parts.ts'
import type { Picture } from '../studio.ts'

/** A stack of servers; the middle one is yours. */
export function vps(): Picture {
  const unit = (y: number) => {
    const [shell, light, vent] = y === 0 ? [mint, foam, ink] : [ink, glow, mint]
    return assembly(
      { at: [0, y, 0] },
      box([3.3, 0.88, 2.5], 0.22, shell),
      ...[-1.2, -0.8].map((x) => ball(0.14, light, { at: [x, 0, 1.22] })),
      ...[0.13, -0.13].map((row) => bar(1.25, 0.14, vent, { at: [0.75, row, 1.25], depth: 0.06, edge: 0.025 })),
    )
  }
  return {
    body: assembly(
      { turn: [10, -34, 0] },
      ...[-1.02, 0, 1.02].map(unit),
      ...[-0.51, 0.51].map((y) => box([2.9, 0.3, 2.1], 0.05, pine, { at: [0, y, 0] })),
    ),
    float: 0,
    tint: { hue: 212, darker: 0.05 },
  }
}
