/*
 * Composes one wide scene from the bodies of five other pictures, each made anew by its own
 * function, with the chip at full size and the four around it at about half.
 */
import { foam, mint } from '../materials.ts'
import { spark } from '../outlines.ts'
import { assembly, puffed } from '../parts.ts'
import type { Picture } from '../studio.ts'
import { ai } from './ai.ts'
import { toolChat } from './tool_chat.ts'
import { toolTranslate } from './tool_translate.ts'
import { toolUpscale } from './tool_upscale.ts'
import { toolWriting } from './tool_writing.ts'

/** The tools gather around the chip that drives them. */
export function aiToolsHero(): Picture {
  // Only the bodies are used, so a tint set by those pictures is dropped. Each keeps its own turn
  // inside the wrapping group.
  return {
    aspect: 1.6,
    body: assembly(
      {},
      assembly({ at: [0, 0.1, 0.6] }, ai().body),
      assembly({ at: [-3.15, 0.95, -0.4], scale: 0.52 }, toolWriting().body),
      assembly({ at: [3.2, 1.0, -0.4], scale: 0.5 }, toolUpscale().body),
      assembly({ at: [-2.75, -1.35, 0.9], scale: 0.46 }, toolChat().body),
      assembly({ at: [2.85, -1.3, 0.9], scale: 0.46 }, toolTranslate().body),
      puffed(spark(0.32), 0.26, foam, { at: [-1.75, 2.15, 0] }),
      puffed(spark(0.24), 0.2, mint, { at: [1.95, 2.35, 0] }),
    ),
  }
}
