/*
 * Shows a phone with a message bubble floating before it, holding four dark cells with a bright
 * dot in each.
 */
import { foam, ink, mint, pine } from '../materials.ts'
import { circle, roundedRect } from '../outlines.ts'
import { assembly, bar, bubble, device, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

/** A code arrives: the message stands out of the phone. */
export function authCode(): Picture {
  // The bubble is 3.9 wide and centred at 0.35, so it spans -1.6 to 2.3 and overhangs the phone,
  // which ends at 1.25 on both sides. Its z of 0.9 keeps it clear of the screen.
  return {
    body: assembly(
      { turn: [4, -26, 3] },
      device(
        2.5,
        4.6,
        foam,
        ink,
        {},
        bar(0.7, 0.13, foam, { at: [0, 1.98, 0.18], depth: 0.05, edge: 0.02 }),
        ...[1.3, -0.95, -1.4].map((y, i) =>
          bar([1.1, 1.6, 1.1][i]!, 0.24, i ? pine : mint, { at: [0, y, 0.2], depth: 0.08, edge: 0.03 }),
        ),
      ),
      assembly(
        { at: [0.35, 0.2, 0.9], turn: [0, 4, -3] },
        bubble(3.9, 1.5, mint, { depth: 0.5 }),
        ...[-1.28, -0.43, 0.43, 1.28].flatMap((x) => [
          solid(roundedRect(0.7, 0.9, 0.22), ink, { depth: 0.16, edge: 0.06, at: [x, 0, 0.26] }),
          solid(circle(0.17), foam, { depth: 0.14, edge: 0.06, at: [x, 0, 0.36] }),
        ]),
      ),
    ),
  }
}
