import type { Hono } from 'hono'
import { z } from 'zod'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { orderJson } from '#backend/core/order-json.ts'
import { delivered } from '#backend/core/orders.ts'
import { readBody } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import type { VideoPrices } from './video-prices.ts'
import type { VideoProject, VideoProjects } from './video-projects.ts'
import { orderShape } from './video-tool.ts'

export const toolWord = z.enum(['generator', 'face_swap', 'character_swap'])

const mapping = z.strictObject({
  person: z.string(),
  action: z.enum(['keep', 'replace']),
  face: z.string().optional(),
  face_index: z.number().int().optional(),
})

/** What goes into a video, and what that will cost. */
export function projectRoutes(
  { credits, files, idempotent, orders }: Backend,
  { projects, prices }: { projects: VideoProjects; prices: VideoPrices },
): Hono<ApiEnv> {
  const routes = newRoutes()
  const project = (found: VideoProject) => ({ project: projects.json(found) })

  routes.post('/ai/video/projects', signedIn, async (c) => {
    const { tool } = await readBody(c, { tool: toolWord })
    return ok(c, project(projects.create(c.var.owner, tool)))
  })

  routes.get('/ai/video/projects/:id', signedIn, (c) => ok(c, project(projects.find(c.var.owner, c.req.param('id')))))

  routes.post('/ai/video/projects/:id/quote', signedIn, async (c) => {
    const found = projects.find(c.var.owner, c.req.param('id'))
    return ok(c, { quote: prices.quote(c.var.customer, found, await readBody(c, orderShape)) })
  })

  routes.post('/ai/video/projects/:id/top-up', signedIn, idempotent, async (c) => {
    const found = projects.find(c.var.owner, c.req.param('id'))
    const { customer } = c.var
    const missing = prices.shortfall(customer, prices.creditsFor(found, await readBody(c, orderShape)))
    if (!missing) return ok(c, { covered: true })
    const title = `${missing.credits} اعتبار هوش مصنوعی`
    const order = orders.create(customer, {
      family: 'ai',
      onlyOnce: `video ${found.id} ${missing.credits}`,
      title: 'اعتبار هوش مصنوعی',
      items: [{ title, subtotal: missing.toman }],
      onPaid: () => credits.add(customer, 'purchased', missing.credits),
      deliver: () => [delivered({ product: title, instruction: 'به حساب هوش مصنوعی شما اضافه شد.' })],
    })
    return ok(c, { covered: false, order: orderJson(order) })
  })

  routes.post('/ai/video/projects/:id/mapping', signedIn, async (c) => {
    const found = projects.find(c.var.owner, c.req.param('id'))
    const { mappings } = await readBody(c, { mappings: z.array(mapping) })
    for (const { person: id, action, face, face_index } of mappings) {
      const person = found.people.find((known) => known.id === id) ?? refuse('mappings', 'این شخص در ویدئو نیست.')
      if (action === 'keep') person.replacement = undefined
      else if (found.photos.some((photo) => photo.id === face)) person.replacement = { photo: face!, face: face_index }
      else refuse('mappings', 'عکس جایگزین پیدا نشد؛ دوباره انتخابش کنید.')
    }
    return ok(c, project(found))
  })

  routes.post('/ai/video/projects/:id/merge', signedIn, async (c) => {
    const found = projects.find(c.var.owner, c.req.param('id'))
    const { keep, other } = await readBody(c, { keep: z.string(), other: z.string() })
    const [kept, merged] = [keep, other].map((id) => found.people.find((person) => person.id === id))
    if (!kept || !merged) fail('NOT_FOUND', 404, 'این شخص دیگر در فهرست نیست.')
    kept.path = [...kept.path, ...merged.path].sort((a, b) => a.time - b.time)
    kept.firstSeen = Math.min(kept.firstSeen, merged.firstSeen)
    kept.lastSeen = Math.max(kept.lastSeen, merged.lastSeen)
    found.people = found.people.filter((person) => person !== merged)
    return ok(c, project(found))
  })

  routes.post('/ai/video/projects/:id/faces/:photo/choose', signedIn, async (c) => {
    const found = projects.find(c.var.owner, c.req.param('id'))
    const { index } = await readBody(c, { index: z.number().int() })
    const photo = found.photos.find(({ id }) => id === c.req.param('photo'))
    if (!photo?.faces[index]) fail('NOT_FOUND', 404, 'این چهره در عکس نیست.')
    photo.chosen = index
    return ok(c, project(found))
  })

  routes.post('/ai/video/projects/:id/references/order', signedIn, async (c) => {
    const found = projects.find(c.var.owner, c.req.param('id'))
    const { order } = await readBody(c, { order: z.array(z.string()) })
    const place = ({ id }: { id: string }) => (order.includes(id) ? order.indexOf(id) : order.length)
    found.references.sort((a, b) => place(a) - place(b))
    return ok(c, project(found))
  })

  routes.patch('/ai/video/projects/:id/references/:asset', signedIn, async (c) => {
    const found = projects.find(c.var.owner, c.req.param('id'))
    const { remove, label } = await readBody(c, { remove: z.literal(true).optional(), label: z.string().optional() })
    const photo = found.references.find(({ id }) => id === c.req.param('asset'))
    if (!photo) fail('NOT_FOUND', 404, 'این عکس دیگر در پروژه نیست.')
    if (remove) found.references = found.references.filter((other) => other !== photo)
    else photo.label = label
    return ok(c, project(found))
  })

  routes.delete('/ai/video/assets/:id', signedIn, (c) => {
    const id = c.req.param('id')
    const found = projects.withVideo(c.var.owner, id)
    for (const video of found.referenceVideos) if (video.id === id) files.withdraw(video.address)
    found.referenceVideos = found.referenceVideos.filter((video) => video.id !== id)
    return ok(c)
  })

  return routes
}
