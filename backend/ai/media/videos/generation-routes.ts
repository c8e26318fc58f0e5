import type { Hono } from 'hono'
import { z } from 'zod'
import { ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { readQuery } from '#backend/core/read.ts'
import type { Generations } from './generations.ts'
import type { VideoProjects } from './video-projects.ts'

/** The videos that somebody has made. */
export function generationRoutes(generations: Generations, projects: VideoProjects): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/video/generations', signedIn, (c) => {
    const { tool } = readQuery(c, { tool: z.enum(['generator', 'face_swap', 'character_swap']).optional() })
    return ok(c, { items: generations.of(c.var.owner, tool).map((generation) => generations.json(generation)) })
  })

  routes.get('/ai/video/generations/:id', signedIn, (c) =>
    ok(c, { generation: generations.json(generations.find(c.var.owner, c.req.param('id'))) }),
  )

  routes.delete('/ai/video/generations/:id', signedIn, (c) => {
    generations.delete(generations.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.post('/ai/video/generations/:id/remix', signedIn, (c) => {
    const { owner, tool, order, project } = generations.find(c.var.owner, c.req.param('id'))
    const copy = project ? projects.copy(project) : projects.create(owner, tool)
    const { model, text, options } = order
    return ok(c, { remix: { tool, project: projects.json(copy), model, prompt: text, settings: options } })
  })

  return routes
}
