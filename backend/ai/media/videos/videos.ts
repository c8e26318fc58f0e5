/*
 * Puts the video studio together for one backend and returns its routes and its three tools.
 * Projects, prices and generations are made once here and handed to the route groups and tools, so
 * that an upload, a quote and a run all see the same state. Settings, improving prompts and
 * consent are answered here directly.
 */
import { z } from 'zod'
import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { whileAwaited } from '#backend/ai/hub/called-off.ts'
import type { Customer } from '#backend/core/accounts.ts'
import { ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import { generationRoutes } from './generation-routes.ts'
import { Generations } from './generations.ts'
import { projectRoutes, toolWord } from './project-routes.ts'
import { addSampleVideos } from './samples/sample-videos.ts'
import { uploadRoutes } from './upload-routes.ts'
import { VideoPrices } from './video-prices.ts'
import { VideoProjects } from './video-projects.ts'
import { videoTool } from './video-tool.ts'
import { canMakeVideos, toolConfigJson, type VideoTool } from './video-tools.ts'
import { betterPrompt } from './written-prompt.ts'

/** New videos, and other people in the user's own. */
export const videos: Studio = (backend) => {
  const { clock, credits, files, model, runs, videoSettings } = backend
  const projects = new VideoProjects(clock)
  const prices = new VideoPrices(clock, credits, videoSettings)
  const generations = new Generations(clock, files, runs, videoSettings)
  // Consent is kept in memory, for each customer and tool separately.
  const consents = new Map<Customer, Set<VideoTool>>()
  // Only a function is added here; the samples are made when it is called, and not at all where
  // videos can't be made.
  if (canMakeVideos()) backend.aiSamples.push(() => addSampleVideos(backend, generations))

  const routes = newRoutes()
  routes.get('/ai/video/config', (c) => {
    const { tool } = readQuery(c, { tool: toolWord })
    const { customer } = c.var
    // The config is open to guests too: without a customer nothing is looked up and consent is
    // false.
    const consented = customer !== undefined && (consents.get(customer)?.has(tool) ?? false)
    const isGuest = customer === undefined
    return ok(c, { tool: toolConfigJson(files, tool, videoSettings, isGuest), consented, signed_in: !isGuest })
  })
  routes.post('/ai/video/consent', signedIn, async (c) => {
    // Only `true` is accepted, so this route can give consent but not take it back.
    const { tool } = await readBody(c, { tool: toolWord, accepted: z.literal(true) })
    // A customer without an entry starts from an empty set, since `new Set(undefined)` is empty.
    // Consent to further tools is added to the earlier ones, and giving it twice changes nothing.
    consents.set(c.var.customer, new Set(consents.get(c.var.customer)).add(tool))
    return ok(c)
  })
  routes.post('/ai/video/improve-prompt', signedIn, whileAwaited, async (c) => {
    const { text } = await readBody(c, { tool: toolWord, text: z.string().min(1) })
    return ok(c, { prompt: await betterPrompt(model, text) })
  })
  routes.route('/', projectRoutes(backend, { projects, prices }))
  routes.route('/', uploadRoutes(backend, projects))
  routes.route('/', generationRoutes(generations, projects))

  const parts = { projects, prices, generations }
  return {
    routes,
    tools: [
      videoTool(backend, parts, 'generator', { summary: 'ویدئوی کوتاه از متن یا عکس', icon: 'video' }),
      videoTool(backend, parts, 'character_swap', {
        summary: 'شخصیت ویدئو را با یک عکس عوض کنید',
        icon: 'character-swap',
      }),
      videoTool(backend, parts, 'face_swap', { summary: 'چهرهٔ ویدئو را با عکس خودتان عوض کنید', icon: 'face-swap' }),
    ],
  }
}
