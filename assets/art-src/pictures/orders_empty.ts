/*
 * Builds an open box with four flaps spread outwards, and lets a spark and two balls hover above
 * it.
 */
import { foam, ink, mint, pine } from '../materials.ts'
import { spark } from '../outlines.ts'
import { assembly, ball, box, puffed } from '../parts.ts'
import type { Picture } from '../studio.ts'

/** An open parcel that still waits for its first order. */
export function ordersEmpty(): Picture {
  const [w, h, wall] = [3, 2.1, 0.16]
  // Each side is built at the front, then turned about the upright axis, which fits because the
  // box is as deep as it is wide. The flap is shifted by half its length, so it swings about its
  // edge at the top of the wall.
  const side = (turn: number) =>
    assembly(
      { turn: [0, turn, 0] },
      box([w, h, wall], 0.06, mint, { at: [0, 0, w / 2 - wall / 2] }),
      box([w - 2 * wall, h - 0.1, 0.04], 0.015, ink, { at: [0, -0.03, w / 2 - wall - 0.01] }),
      assembly(
        { at: [0, h / 2, w / 2 - wall / 2], turn: [-52, 0, 0] },
        box([w - 0.08, wall, 1.25], 0.06, mint, { at: [0, 0, 0.62] }),
      ),
    )
  return {
    body: assembly(
      { turn: [13, -32, 0] },
      box([w - 0.1, wall, w - 0.1], 0.05, ink, { at: [0, -h / 2 + wall, 0] }),
      ...[0, 90, 180, 270].map(side),
      box([0.5, h + 0.02, 0.06], 0.02, foam, { at: [0, 0, w / 2] }),
      puffed(spark(0.75), 0.55, foam, { at: [0.1, 2.15, 0] }),
      ball(0.24, mint, { at: [-1.1, 2.5, 0.3] }),
      ball(0.16, pine, { at: [1.15, 2.75, 0.2] }),
    ),
    float: 0,
  }
}
