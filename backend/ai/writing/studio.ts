import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { newRoutes } from '#backend/core/api.ts'
import { writtenDocuments } from './documents/documents.ts'
import { letters } from './letters/letters.ts'

/** Letters and e-mails, research and articles. */
export const writingStudio: Studio = (backend) => {
  const parts = [letters(backend), writtenDocuments(backend)]
  const routes = newRoutes()
  for (const part of parts) if (part.routes) routes.route('/', part.routes)
  return { routes, tools: parts.flatMap(({ tools }) => tools) }
}
