/*
 * Shows a phone with a sign-in form on its screen, a person above two fields and a brighter
 * button, and a shield in front.
 */
import { foam, ink, mint, pine } from '../materials.ts'
import { assembly, bar, device, person, shield } from '../parts.ts'
import type { Picture } from '../studio.ts'

/**
 * The shield's centre, at x 1.35, lies just past the phone's edge at 1.25, so it covers the lower
 * right corner.
 */
export function authPhone(): Picture {
  return {
    body: assembly(
      { turn: [4, -26, 4] },
      device(
        2.5,
        4.6,
        foam,
        ink,
        {},
        bar(0.7, 0.13, foam, { at: [0, 1.98, 0.18], depth: 0.05, edge: 0.02 }),
        person(0.52, mint, { at: [0, 0.85, 0.3] }),
        bar(1.6, 0.3, pine, { at: [0, -0.45, 0.2], depth: 0.1, edge: 0.04 }),
        bar(1.6, 0.3, pine, { at: [0, -0.9, 0.2], depth: 0.1, edge: 0.04 }),
        bar(1.6, 0.42, mint, { at: [0, -1.5, 0.2], depth: 0.14, edge: 0.06 }),
      ),
      shield(0.95, mint, foam, { at: [1.35, -1.05, 0.85], turn: [0, 8, -6] }),
    ),
  }
}
