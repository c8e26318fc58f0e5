/*
 * Sets a tablet at the back and a phone before it, tilted opposite ways, with a shield at the
 * lower right and two sparks at the upper left. The tablet shows a person beside some bars; the
 * phone shows four dots in a row over a single bar.
 */
import { foam, ink, mint, pine } from '../materials.ts'
import { spark } from '../outlines.ts'
import { assembly, bar, device, person, puffed, shield } from '../parts.ts'
import type { Picture } from '../studio.ts'

/**
 * Contents are listed inside each device call, so they move and tilt with that device. The z
 * values, -0.6 for the tablet and 0.8 for the phone, keep the two apart where they overlap.
 */
export function authPhoneTablet(): Picture {
  return {
    body: assembly(
      { turn: [5, -24, 0] },
      device(
        4.8,
        3.5,
        foam,
        ink,
        { at: [0.55, 0.65, -0.6], turn: [0, 0, 3] },
        person(0.62, mint, { at: [-1.1, 0.1, 0.3] }),
        ...[0.55, 0.05].map((y) => bar(1.7, 0.24, pine, { at: [0.95, y, 0.2], depth: 0.08, edge: 0.03 })),
        bar(1.7, 0.4, mint, { at: [0.95, -0.6, 0.2], depth: 0.12, edge: 0.05 }),
      ),
      device(
        1.75,
        3.2,
        foam,
        pine,
        { at: [-1.75, -0.75, 0.8], turn: [0, 0, -5] },
        bar(0.5, 0.1, foam, { at: [0, 1.32, 0.18], depth: 0.04, edge: 0.015 }),
        ...[-0.42, -0.14, 0.14, 0.42].map((x) => bar(0.2, 0.2, foam, { at: [x, 0.25, 0.2], depth: 0.12, edge: 0.05 })),
        bar(1.05, 0.3, ink, { at: [0, -0.45, 0.2], depth: 0.1, edge: 0.04 }),
      ),
      shield(0.9, mint, foam, { at: [1.75, -1.15, 0.7], turn: [0, 6, -6] }),
      puffed(spark(0.42), 0.32, foam, { at: [-2.15, 1.75, 0.2] }),
      puffed(spark(0.25), 0.2, mint, { at: [-1.55, 2.35, 0.2] }),
    ),
  }
}
