import { foam, ink, mint, pine } from '../materials.ts'
import { circle, roundedRect } from '../outlines.ts'
import { assembly, bar, check, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function toolQuiz(): Picture {
  const row = (y: number, chosen: boolean) =>
    assembly(
      { at: [0, y, 0.26] },
      solid(circle(0.33), chosen ? mint : pine, { depth: 0.2, edge: 0.08, at: [0.85, 0, 0] }),
      ...(chosen ? [check(0.34, foam, { at: [0.85, 0, 0.14] })] : []),
      bar(1.25, 0.24, chosen ? mint : pine, { at: [-0.45, 0, 0], depth: 0.12 }),
    )
  return {
    body: assembly(
      { turn: [3, -26, 4] },
      solid(roundedRect(3.2, 4, 0.5), ink, { depth: 0.45, edge: 0.18 }),
      solid(roundedRect(2.75, 3.5, 0.3), foam, { depth: 0.08, edge: 0.03, at: [0, -0.08, 0.23] }),
      row(0.85, true),
      row(-0.12, false),
      row(-1.08, true),
      solid(roundedRect(1.5, 0.6, 0.26), mint, { depth: 0.5, edge: 0.17, at: [0, 1.9, 0.2] }),
    ),
  }
}
