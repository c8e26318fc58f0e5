import { foam, ink, mint, pine } from '../materials.ts'
import { roundedRect } from '../outlines.ts'
import { assembly, ball, bar, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

/** A calculator with the four signs as its keys. */
export function toolSolver(): Picture {
  const stroke = (turn: number) =>
    bar(0.62, 0.17, ink, { at: [0, 0, 0.2], turn: [0, 0, turn], depth: 0.14, edge: 0.05 })
  const keys = [
    [stroke(0), stroke(90)],
    [stroke(0)],
    [stroke(45), stroke(-45)],
    [stroke(0), ball(0.11, ink, { at: [0, 0.26, 0.24] }), ball(0.11, ink, { at: [0, -0.26, 0.24] })],
  ]
  return {
    body: assembly(
      { turn: [3, -26, 4] },
      solid(roundedRect(3, 4, 0.55), ink, { depth: 0.65, edge: 0.26 }),
      solid(roundedRect(2.35, 0.85, 0.22), pine, { depth: 0.12, edge: 0.05, at: [0, 1.25, 0.32] }),
      bar(0.9, 0.2, foam, { at: [0.5, 1.25, 0.42], depth: 0.08, edge: 0.03 }),
      ...keys.map((signs, i) =>
        assembly(
          { at: [i % 2 ? 0.64 : -0.64, i < 2 ? 0.12 : -1.12, 0.38] },
          solid(roundedRect(1.08, 1.08, 0.32), i === 3 ? foam : mint, { depth: 0.34, edge: 0.13 }),
          ...signs,
        ),
      ),
    ),
  }
}
