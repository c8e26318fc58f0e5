import type { Hono } from 'hono'
import { z } from 'zod'
import { notHeard } from '#backend/ai/hub/text-tools/sample-texts.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import type { NamedFile } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { readBody, readForm, sentFile } from '#backend/core/read.ts'
import { type ChatFiles, fileJson } from './chat-files.ts'

export function fileRoutes(files: ChatFiles, model: LanguageModel): Hono<ApiEnv> {
  const routes = newRoutes()
  const voices = new OwnedThings<NamedFile & { id: string; owner: Owner }>('این پیام صوتی پیدا نشد.')

  routes.post('/ai/files', signedIn, async (c) => {
    const form = await readForm(c, { 'files[]': z.array(sentFile).min(1).max(5) })
    const uploaded = await Promise.all(form['files[]'].map((file) => files.upload(c.var.owner, file)))
    return ok(c, { files: uploaded.map(fileJson) })
  })

  routes.get('/ai/files/:id', signedIn, (c) =>
    ok(c, { url: files.addressOf(files.find(c.var.owner, c.req.param('id'))) }),
  )

  routes.post('/ai/voice', signedIn, async (c) => {
    const { voice } = await readForm(c, { voice: sentFile })
    const { id } = voices.add({ ...voice, id: newId('voice'), owner: c.var.owner })
    return ok(c, {
      file: { id, name: voice.name, kind: 'audio', mime_type: voice.type, size_bytes: voice.content.length },
    })
  })

  routes.post('/ai/voice/:id/transcribe', signedIn, async (c) => {
    await readBody(c, { idempotency_key: z.string().min(16) })
    const voice = voices.find(c.var.owner, c.req.param('id'))
    return ok(c, { transcript: model.canHear ? await model.hear(voice) : notHeard })
  })

  return routes
}
