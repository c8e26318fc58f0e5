import { newRoutes } from '#backend/core/api.ts'
import type { Feature } from '#backend/parts.ts'
import { careerStudio } from './career/studio.ts'
import { chatRoutes } from './chat/chat-routes.ts'
import { Conversations } from './chat/conversations.ts'
import { accountRoutes } from './hub/account-routes.ts'
import { type Studio, toolPath } from './hub/ai-tool.ts'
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

/** "/ai/images" of "/api/v1/ai/images/:id", and of a tool's runs the tool. */
const placeIn = (path: string) => /\/(?:ai|career)\/(?:tools\/(?!runs)[\w-]+\/runs|[\w-]+)/.exec(path)?.[0]

/** The AI account, the chat, and the AI tools with everything they make. */
export const aiRoutes: Feature = (backend) => {
  /**
   * What the sample customer has made in a studio is there from the first call that may show it or adds to it: to make
   * it takes up to a second, so all of it at once would keep whoever opens the first tool waiting.
   */
  const samples = new Map<string | undefined, (() => void)[]>()
  const withSamples = <Part extends Partial<ReturnType<Studio>>>(part: Part): Part => {
    const own = backend.aiSamples.splice(0)
    for (const { path } of part.routes?.routes ?? []) samples.set(placeIn(path), own)
    for (const { slug } of part.tools ?? []) samples.set(`/ai/tools/${slug}/runs`, own)
    return part
  }
  const studios = openStudios.map((open) => withSamples(open(backend)))
  const tools = studios.flatMap(({ tools }) => tools)
  backend.findableTools.push(
    ...tools.map((tool) => ({ title: tool.name, subtitle: tool.summary, route: toolPath(tool) })),
  )
  const conversations = new Conversations(backend.clock, backend.files)
  const routes = newRoutes()
  routes.on('ALL', ['/ai/*', '/career/*'], (c, next) => {
    for (const add of samples.get(placeIn(c.req.path))?.splice(0) ?? []) add()
    return next()
  })
  routes.route('/', accountRoutes(backend))
  routes.route('/', uploadRoutes(backend))
  routes.route('/', withSamples({ routes: chatRoutes(backend, conversations) }).routes)
  routes.route('/', liveRoutes(backend, conversations))
  routes.route('/', toolRoutes(backend, { tools, conversations }))
  for (const studio of studios) if (studio.routes) routes.route('/', studio.routes)
  return routes
}
