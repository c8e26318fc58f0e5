import type { Json } from '#backend/core/answers.ts'

/** What journeys change about the video tools, from then on. */
export class VideoSettings {
  /** Members that take the place of a tool's "video" ones: `{ available: false }`, `{ editor: { max_source_mb: 1 } }`. */
  tool: Json = {}
  /** Changes every price; those that were told before hold no longer. */
  priceFactor = 1
  /** How the work on each clip ends that comes for a swap. */
  projectFailure: 'preparation_failed' | 'analysis_failed' | undefined
  /** The name that finished videos are shared with. */
  shareFileName: string | undefined
}
