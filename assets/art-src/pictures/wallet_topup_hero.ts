import { ink, mint } from '../materials.ts'
import { assembly, coin } from '../parts.ts'
import type { Picture } from '../studio.ts'
import { wallet } from './wallet.ts'

/** Coins fall into the wallet. */
export function walletTopupHero(): Picture {
  return {
    aspect: 1.5,
    body: assembly(
      {},
      assembly({ at: [0, -0.1, 0] }, wallet().body),
      coin(0.72, mint, ink, { at: [-2.25, 1.5, 0.3], turn: [10, 32, 14] }),
      coin(0.52, mint, ink, { at: [0.55, 2.35, 0.2], turn: [-24, -18, 0] }),
      coin(0.62, mint, ink, { at: [2.45, 1.3, -0.2], turn: [6, -42, -12] }),
      ...[0, 1, 2, 3].map((i) =>
        coin(0.68, mint, ink, {
          at: [2.6 + [0, 0.05, -0.04, 0.03][i]!, -1.32 + i * 0.25, 0.5],
          turn: [-90, 0, 25 * i],
        }),
      ),
      ...[0, 1].map((i) =>
        coin(0.68, mint, ink, { at: [-2.55 + i * 0.06, -1.32 + i * 0.25, 0.9], turn: [-90, 0, 40 * i] }),
      ),
    ),
  }
}
