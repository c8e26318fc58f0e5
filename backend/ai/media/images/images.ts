/*
 * Sets up the photo tools around one image store, shared by the routes, both tools and the
 * samples, so that a photo uploaded through a route can be found by a tool's run.
 */
import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { AiImages } from './ai-images.ts'
import { backgroundRemover } from './background-remover.ts'
import { imageRoutes } from './image-routes.ts'
import { addSampleImages } from './sample-images.ts'
import { upscaler } from './upscaler.ts'

/** Photos without their background, and larger ones. */
export const images: Studio = (backend) => {
  const kept = new AiImages(backend.clock)
  backend.aiSamples.push(() => addSampleImages(backend, kept))
  return { routes: imageRoutes(kept), tools: [backgroundRemover(kept), upscaler(kept)] }
}
