/*
 * Answers the requests around telephone projects: keeping them, pricing a build, composing ready
 * text, taking in music and handing out sounds. Projects, runs and renders are looked up with the
 * owner of the request beside the id, and the object found is what the next call works on. Builds
 * and previews are started by the tool, not here; these routes quote the price beforehand, and
 * cancel or deliver afterwards.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import { fail, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { answerFile } from '#backend/core/files.ts'
import { readBody, readForm, readQuery, sentFile } from '#backend/core/read.ts'
import { zip } from '#backend/documents/zip.ts'
import type { Backend } from '#backend/parts.ts'
import { kindLabel } from './ivr-options.ts'
import type { Previews } from './ivr-tool.ts'
import type { OwnMusic } from './music/own-music.ts'
import { trackFile } from './music/tracks.ts'
import { businessShape, newProjectShape, projectShape } from './project-shape.ts'
import { type Projects, projectJson, projectSummary } from './projects.ts'
import { readyLines } from './ready-messages.ts'
import type { Prompts } from './renders/prompts.ts'
import { priceOf, quoteJson } from './renders/quote.ts'
import type { Renders } from './renders/renders.ts'

/**
 * These are the same instances the tool works with, so a render or preview made there can be found
 * here.
 */
interface Parts {
  projects: Projects
  prompts: Prompts
  renders: Renders
  previews: Previews
  ownMusic: OwnMusic
}

const mp3 = 'audio/mpeg'

export function ivrRoutes(
  { credits, runs }: Backend,
  { projects, prompts, renders, previews, ownMusic }: Parts,
): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/ivr/projects', signedIn, (c) => ok(c, { projects: projects.of(c.var.owner).map(projectSummary) }))

  routes.post('/ai/ivr/projects', signedIn, async (c) => {
    const project = projects.create(c.var.owner, await readBody(c, newProjectShape))
    return ok(c, { project: projectJson(project) })
  })

  routes.get('/ai/ivr/projects/:id', signedIn, (c) => {
    const project = projects.find(c.var.owner, c.req.param('id'))
    // Reading a shared project has an effect: it sets off a change from elsewhere, after which a
    // save with the version read here can end in a CONFLICT.
    if (project.isShared) projects.changeElsewhere(project)
    return ok(c, { project: projectJson(project) })
  })

  routes.patch('/ai/ivr/projects/:id', signedIn, async (c) => {
    const project = projects.find(c.var.owner, c.req.param('id'))
    // The answer is built from the same object after the save, which therefore has to change it in
    // place. The client needs the new lock_version from it, as a save with an old one is refused.
    projects.save(project, await readBody(c, projectShape))
    return ok(c, { project: projectJson(project) })
  })

  routes.get('/ai/ivr/projects/:id/quote', signedIn, (c) => {
    const { owner } = c.var
    const { system } = readQuery(c, { system: z.string() })
    const { content } = projects.find(owner, c.req.param('id'))
    // The price is that of the content as saved, not of edits still in the browser. A build sends
    // back the accepted_credits of this quote and is refused when they no longer match.
    return ok(c, { quote: quoteJson(priceOf(prompts, owner, content), { credits, owner, system }) })
  })

  routes.post('/ai/ivr/compose', async (c) => {
    // Taking `kinds` out leaves exactly the business that readyLines needs. No model and no run
    // are involved, and guests may ask too.
    const { kinds, ...business } = await readBody(c, { kinds: z.array(z.string()), ...businessShape })
    const messages = kinds.map((kind) => ({ kind, title: kindLabel(kind), lines: readyLines(kind, business) }))
    return ok(c, { messages })
  })

  routes.post('/ai/ivr/music', signedIn, async (c) => {
    // The form passes only with rights set to '1'. The key lets ownMusic recognise an upload that
    // is sent twice and give back the first one.
    const form = await readForm(c, { idempotency_key: z.string().min(16), rights: z.literal('1'), file: sentFile })
    const { id, name, durationMs } = await ownMusic.add(c.var.owner, form.idempotency_key, form.file)
    return ok(c, { music: { id, name, duration_ms: durationMs } })
  })

  routes.get('/ai/ivr/music/:key', async (c) => {
    const key = c.req.param('key')
    return answerFile(c, { name: `${key}.mp3`, type: mp3, content: await trackFile(key) })
  })

  routes.get('/ai/ivr/previews/:run', (c) => {
    // The Run object itself is the key in `previews`, so the run has to be found before its sound
    // can be. A run without a preview, or one whose sound is gone, ends in the 404 below.
    const content = previews.get(runs.find(c.var.owner, c.req.param('run')))
    if (!content) fail('NOT_FOUND', 404, 'این پیش‌نمایش دیگر در دسترس نیست.')
    return answerFile(c, { name: 'preview.mp3', type: mp3, content })
  })

  routes.post('/ai/ivr/renders/:id/cancel', signedIn, (c) => {
    // Cancelling works only while the build can still be stopped; a second attempt is answered
    // with ACTION_NOT_ALLOWED.
    renders.cancel(renders.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.get('/ai/ivr/renders/:id/files', signedIn, async (c) => {
    const { contents, version } = renders.find(c.var.owner, c.req.param('id'))
    // contents() gives the bytes by file name, and fromEntries turns them into the plain record
    // that zip takes.
    const content = zip(Object.fromEntries(await contents()))
    return answerFile(c, { name: `varnelo-ivr-${version}.zip`, type: 'application/zip', content })
  })

  routes.get('/ai/ivr/renders/:id/files/:key', signedIn, async (c) => {
    const { contents, files } = renders.find(c.var.owner, c.req.param('id'))
    const file = files.find(({ key }) => key === c.req.param('key'))
    if (!file) fail('NOT_FOUND', 404, 'این فایل پیدا نشد.')
    // The key in the address only picks the entry; the bytes are stored under its name. The `!`
    // relies on contents() holding every file listed in `files`.
    const content = (await contents()).get(file.name)!
    // Only the last part of the path becomes the download's name, so 'a/b.wav' is saved as
    // 'b.wav'. Every profile except mp3 is sent as WAV.
    return answerFile(c, {
      name: file.name.split('/').at(-1)!,
      type: file.profile === 'mp3' ? mp3 : 'audio/wav',
      content,
    })
  })

  return routes
}
