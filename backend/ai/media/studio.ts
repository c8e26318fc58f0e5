import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { newRoutes } from '#backend/core/api.ts'
import { images } from './images/images.ts'
import { videos } from './videos/videos.ts'

/** Videos and photos. */
export const mediaStudio: Studio = (backend) => {
  const parts = [videos(backend), images(backend)]
  const routes = newRoutes()
  for (const part of parts) if (part.routes) routes.route('/', part.routes)
  return { routes, tools: parts.flatMap(({ tools }) => tools) }
}
