/*
 * Models a game controller: a thick rounded body with a cross of two bars, four round buttons and
 * two sticks. Only the right half of the outline is written out; the left is mirrored from it.
 */
import { foam, ink, mint } from '../materials.ts'
import { rounded } from '../outlines.ts'
import { assembly, ball, bar, solid, turned } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function gaming(): Picture {
  const half: [number, number][] = [
    [0, 0.92],
    [1.1, 1.12],
    [2.15, 0.95],
    [2.8, -1.3],
    [1.95, -1.75],
    [1.15, -0.95],
    [0, -0.95],
  ]
  // The first and last points lie on the axis and are left out of the mirrored half, which gives 7
  // + 5 = 12 corners. The radii passed to rounded below are mirrored likewise and must also number
  // 12.
  const outline = [
    ...half,
    ...half
      .slice(1, -1)
      .reverse()
      .map(([x, y]) => [-x, y] as [number, number]),
  ]
  const radii = [0.5, 0.5, 0.8, 0.55, 0.5, 0.6]
  // The profile is turned about the upright axis, so 90 degrees about x points the stick at the
  // viewer.
  const stick = (x: number) =>
    turned(
      [
        [0, -0.2],
        [0.42, -0.2],
        [0.42, 0],
        [0.3, 0.1],
        [0.3, 0.16],
        [0.36, 0.24],
        [0.3, 0.32],
        [0, 0.28],
      ],
      ink,
      { at: [x, -0.2, 0.4], turn: [90, 0, 0], scale: 0.9 },
    )
  return {
    body: assembly(
      { turn: [-8, -24, 10] },
      solid(rounded(outline, [...radii, 0.5, ...radii.slice(1).reverse()]), mint, { depth: 0.95, edge: 0.4 }),
      bar(0.3, 0.92, ink, { at: [-1.5, 0.4, 0.46], depth: 0.3, edge: 0.1 }),
      bar(0.92, 0.3, ink, { at: [-1.5, 0.4, 0.46], depth: 0.3, edge: 0.1 }),
      ...[
        [0, 0.34],
        [0.34, 0],
        [0, -0.34],
        [-0.34, 0],
      ].map(([x, y], i) => ball(0.18, i % 2 ? foam : ink, { at: [1.5 + x!, 0.4 + y!, 0.48] })),
      stick(-0.7),
      stick(0.7),
    ),
    tint: { hue: 295, darker: 0.22 },
  }
}
