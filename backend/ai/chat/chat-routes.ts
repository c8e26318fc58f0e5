import type { Hono } from 'hono'
import { ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import type { Backend } from '#backend/parts.ts'
import { conversationRoutes } from './conversation-routes.ts'
import type { Conversations } from './conversations.ts'
import { fileRoutes } from './file-routes.ts'
import { modelCatalogJson } from './models.ts'
import { addSampleConversations } from './sample-conversations.ts'
import { sendRoutes } from './send-routes.ts'

/** Conversations with the AI: their messages, models and files. */
export function chatRoutes(backend: Backend, conversations: Conversations): Hono<ApiEnv> {
  const { files, chatFiles } = backend
  backend.aiSamples.push(() => addSampleConversations(backend, conversations))

  const routes = newRoutes()
  routes.get('/ai/models', signedIn, (c) => ok(c, { catalog: modelCatalogJson(files) }))
  routes.route('/', conversationRoutes(conversations))
  routes.route('/', fileRoutes(chatFiles, backend.model))
  routes.route('/', sendRoutes(backend, { conversations, chatFiles }))
  return routes
}
