import type { Hono } from 'hono'
import { z } from 'zod'
import { ClientFault, ok, refuse } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import { FileTaker } from './take-file.ts'
import type { VideoProject, VideoProjects } from './video-projects.ts'
import { limits } from './video-tools.ts'
import { purposes, VideoUploads } from './video-uploads.ts'

/** Photos and clips on their way into a project. */
export function uploadRoutes({ files, videoSettings }: Backend, projects: VideoProjects): Hono<ApiEnv> {
  const routes = newRoutes()
  const uploads = new VideoUploads()
  const taker = new FileTaker(files, videoSettings)

  routes.post('/ai/video/uploads', signedIn, async (c) => {
    const { project, purpose, size, filename } = await readBody(c, {
      project: z.string(),
      purpose: z.enum(purposes),
      size: z.number().int(),
      filename: z.string(),
      whole: z.literal(true).optional(),
    })
    const found = projects.find(c.var.owner, project)
    if (purpose === 'reference_image') checkRoom(found)
    const upload = uploads.open({ owner: c.var.owner, project: found, purpose, size, name: filename })
    return ok(c, { upload: uploads.json(upload) })
  })

  routes.get('/ai/video/uploads/:id', signedIn, (c) =>
    ok(c, { upload: uploads.json(uploads.find(c.var.owner, c.req.param('id'))) }),
  )

  routes.put('/ai/video/uploads/:id', signedIn, async (c) => {
    const { offset } = readQuery(c, { offset: z.coerce.number().int() })
    if (c.req.header('Content-Type') !== 'application/octet-stream')
      throw new ClientFault('the body is no part of a file')
    const upload = uploads.find(c.var.owner, c.req.param('id'))
    uploads.add(upload, offset, new Uint8Array(await c.req.arrayBuffer()))
    return ok(c, { upload: uploads.json(upload) })
  })

  routes.post('/ai/video/uploads/:id/complete', signedIn, async (c) => {
    const upload = uploads.find(c.var.owner, c.req.param('id'))
    const hasBody = (await c.req.text()) !== ''
    const part = z.strictObject({ start: z.number(), end: z.number() })
    const { trim } = hasBody ? await readBody(c, { trim: part }) : { trim: undefined }
    const answer = await uploads.complete(upload, (content) => taker.take(upload, content, trim))
    return ok(c, { ...answer, project: projects.json(upload.project) })
  })

  return routes
}

/** One more than there may be: a photo that takes another's place comes before that one goes. */
function checkRoom({ references }: VideoProject) {
  if (references.length <= limits.maxReferenceImages) return
  refuse('file', `حداکثر ${limits.maxReferenceImages} عکس می‌توانید بگذارید.`)
}
