/*
 * Builds a square chip with a large puffed spark on its face and a small one near a corner. Its
 * body is also the centre of the wide picture in ai_tools_hero.ts.
 */
import { foam, ink, mint, pine } from '../materials.ts'
import { roundedRect, spark } from '../outlines.ts'
import { assembly, bar, puffed, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function ai(): Picture {
  // Each bar runs right through behind the chip. At 4.1 long against 3.2 it shows 0.45 at either
  // end, so six bars look like twelve pins.
  const pins = [-0.75, 0, 0.75].flatMap((along) => [
    bar(4.1, 0.26, mint, { at: [0, along, -0.05], depth: 0.2, edge: 0.09 }),
    bar(0.26, 4.1, mint, { at: [along, 0, -0.05], depth: 0.2, edge: 0.09 }),
  ])
  return {
    body: assembly(
      { turn: [2, -26, 4] },
      ...pins,
      solid(roundedRect(3.2, 3.2, 0.75), ink, { depth: 0.7, edge: 0.28 }),
      solid(roundedRect(2.5, 2.5, 0.55), pine, { depth: 0.1, edge: 0.04, at: [0, 0, 0.34] }),
      puffed(spark(1.25), 0.8, mint, { at: [0, 0, 0.75] }),
      puffed(spark(0.38), 0.32, foam, { at: [0.86, 0.86, 0.66] }),
    ),
    tint: { hue: 250, darker: 0.14 },
  }
}
