import { newRoutes } from '#backend/core/api.ts'
import type { Feature } from '#backend/parts.ts'
import { careerStudio } from './career/studio.ts'
import { chatRoutes } from './chat/chat-routes.ts'
import { Conversations } from './chat/conversations.ts'
import { accountRoutes } from './hub/account-routes.ts'
import { toolPath } from './hub/ai-tool.ts'
import { textTools } from './hub/text-tools/text-tools.ts'
import { toolRoutes } from './hub/tool-routes.ts'
import { uploadRoutes } from './hub/upload-routes.ts'
import { learningStudio } from './learning/studio.ts'
import { liveRoutes } from './live/live-routes.ts'
import { marketingStudio } from './marketing/studio.ts'
import { mediaStudio } from './media/studio.ts'
import { presentationStudio } from './presentations/studio.ts'
import { voiceStudio } from './voice/studio.ts'
import { writingStudio } from './writing/studio.ts'

/** In the order in which the tools are listed. */
const openStudios = [
  mediaStudio,
  learningStudio,
  textTools,
  voiceStudio,
  writingStudio,
  marketingStudio,
  presentationStudio,
  careerStudio,
]

/** What home and the AI tab show: the tools, nothing that was made with them. */
const showsOnlyTools = /\/ai\/(overview|tools(\/\w[\w-]*)?)$/

/** The AI account, the chat, and the AI tools with everything they make. */
export const aiRoutes: Feature = (backend) => {
  const studios = openStudios.map((open) => open(backend))
  const tools = studios.flatMap(({ tools }) => tools)
  backend.findableTools.push(
    ...tools.map((tool) => ({ title: tool.name, subtitle: tool.summary, route: toolPath(tool) })),
  )
  const conversations = new Conversations(backend.clock, backend.files)
  const routes = newRoutes()
  routes.on('ALL', ['/ai/*', '/career/*'], (c, next) => {
    const needsNone = c.req.method === 'GET' && showsOnlyTools.test(c.req.path)
    if (!needsNone) for (const add of backend.aiSamples.splice(0)) add()
    return next()
  })
  routes.route('/', accountRoutes(backend))
  routes.route('/', uploadRoutes(backend))
  routes.route('/', chatRoutes(backend, conversations))
  routes.route('/', liveRoutes(backend, conversations))
  routes.route('/', toolRoutes(backend, { tools, conversations }))
  for (const studio of studios) if (studio.routes) routes.route('/', studio.routes)
  return routes
}
