import { foam, ink, mint, pine } from '../materials.ts'
import { type Corner, rounded, roundedRect } from '../outlines.ts'
import { assembly, puffed, solid } from '../parts.ts'
import type { Picture } from '../studio.ts'

export function toolFlashcards(): Picture {
  const card = roundedRect(2.5, 3.4, 0.42)
  const star = Array.from({ length: 10 }, (_, i): Corner => {
    const reach = i % 2 ? 0.46 : 0.9
    const angle = Math.PI / 2 + (i * Math.PI) / 5
    return [reach * Math.cos(angle), reach * Math.sin(angle)]
  })
  return {
    body: assembly(
      { turn: [3, -24, 0] },
      solid(card, ink, { depth: 0.2, edge: 0.08, at: [0.85, 0.15, -0.55], turn: [0, 0, -20] }),
      solid(card, pine, { depth: 0.2, edge: 0.08, at: [0.2, 0.2, -0.2], turn: [0, 0, -5] }),
      assembly(
        { at: [-0.5, 0, 0.2], turn: [0, 0, 10] },
        solid(card, mint, { depth: 0.24, edge: 0.1 }),
        puffed(
          rounded(
            star,
            star.map((_, i) => (i % 2 ? 0.12 : 0.14)),
          ),
          0.5,
          foam,
          { at: [0, 0, 0.26] },
        ),
      ),
    ),
  }
}
