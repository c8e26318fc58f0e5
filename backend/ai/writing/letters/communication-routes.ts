import type { Hono } from 'hono'
import { z } from 'zod'
import { whileAwaited } from '#backend/ai/hub/called-off.ts'
import { corrected, isUnread } from '#backend/ai/hub/text-tools/written-text.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { nobodyHasRead } from '#backend/ai/model/sample-of.ts'
import { ClientFault, fail, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import { type Communication, type Communications, communicationJson } from './communications.ts'
import { takeSubject, type WrittenText } from './letter-parts.ts'

const editShape = {
  base_version: z.number().int(),
  op: z.enum(['restore', 'update_part', 'spelling', 'use_subject']),
  version: z.number().int().optional(),
  part: z.string().optional(),
  value: z.string().max(8000).optional(),
}

export function communicationRoutes(communications: Communications, model: LanguageModel): Hono<ApiEnv> {
  const routes = newRoutes()
  const answer = (communication: Communication) => ({ communication: communicationJson(communication) })

  routes.get('/ai/communications', (c) => {
    const { tool, limit, before } = readQuery(c, {
      tool: z.string(),
      limit: z.coerce.number().int().min(1).max(100),
      before: z.string().optional(),
    })
    return ok(c, { communications: communications.page(c.var.owner, tool, limit, before).map(communicationJson) })
  })

  routes.get('/ai/communications/:id', (c) => ok(c, answer(communications.find(c.var.owner, c.req.param('id')))))

  routes.delete('/ai/communications/:id', (c) => {
    communications.remove(communications.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.patch('/ai/communications/:id', whileAwaited, async (c) => {
    const communication = communications.findReady(c.var.owner, c.req.param('id'))
    const { base_version: base, ...edit } = await readBody(c, editShape)
    const { versions } = communication
    const before = versions.number
    const change = (label: string, next: (text: WrittenText) => WrittenText) =>
      versions.edit(base, { label }, (draft) => void Object.assign(draft, next(draft)))

    if (edit.op === 'spelling') {
      versions.refuseOlder(base)
      const parts = await corrected(model, versions.content.parts)
      if (isUnread(model, versions.content.parts, parts)) fail('ACTION_NOT_ALLOWED', 409, nobodyHasRead)
      change('اصلاح نگارشی', (text) => ({ ...text, parts }))
    } else if (edit.op === 'restore' && edit.version !== undefined) versions.restore(base, edit.version)
    else if (edit.op === 'use_subject' && edit.value) change('موضوع دیگر', (text) => takeSubject(text, edit.value!))
    else if (edit.op === 'update_part' && edit.part && edit.value !== undefined) {
      change('ویرایش دستی', (text) => ({ ...text, parts: { ...text.parts, [edit.part!]: edit.value! } }))
    } else throw new ClientFault(`the edit "${edit.op}" lacks what it needs`)

    if (versions.number !== before) communications.touch(communication)
    return ok(c, answer(communication))
  })

  routes.post('/ai/communications/:id/events', async (c) => {
    communications.find(c.var.owner, c.req.param('id'))
    await readBody(c, { name: z.enum(['communication_copied', 'communication_shared']) })
    return ok(c)
  })

  return routes
}
