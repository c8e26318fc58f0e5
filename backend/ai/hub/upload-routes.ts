import type { Hono } from 'hono'
import { z } from 'zod'
import { ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import { readForm, sentFile } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'

export function uploadRoutes({ uploads }: Backend): Hono<ApiEnv> {
  const routes = newRoutes()
  const key = z.string().min(16)

  routes.post('/ai/documents', async (c) => {
    const form = await readForm(c, { idempotency_key: key, tool: z.string().optional(), file: sentFile })
    const document = await uploads.addDocument(c.var.owner, form.idempotency_key, form.file)
    return ok(c, { document: uploads.documentJson(document) })
  })

  routes.get('/ai/documents/:id', (c) =>
    ok(c, { document: uploads.documentJson(uploads.findDocument(c.var.owner, c.req.param('id'))) }),
  )

  routes.post('/ai/audio', async (c) => {
    const sourceType = z.enum(['recording', 'file_upload', 'share'])
    const form = await readForm(c, { idempotency_key: key, source_type: sourceType, file: sentFile })
    const { id, name, status } = uploads.addRecording(c.var.owner, form.idempotency_key, form.file)
    return ok(c, { audio: { id, name, status } })
  })

  return routes
}
