/*
 * Serves the calls under /ai/resumes, from creating a resume to downloading its files. Two of them
 * answer before their work is done: creation returns while a translation may still run, and an
 * export is only registered, to be drawn when a later call follows it. A client learns how either
 * ended by asking for the resume or the export again. Lookups go by the caller's owner, and edits,
 * previews and exports ask for a resume that is ready.
 */
import { setTimeout } from 'node:timers/promises'
import type { Context, Hono } from 'hono'
import { z } from 'zod'
import { whileAwaited, workingWhile } from '#backend/ai/hub/called-off.ts'
import type { Language } from '#backend/ai/hub/languages.ts'
import { languages } from '#backend/ai/hub/languages.ts'
import { keysOf } from '#backend/ai/hub/options.ts'
import { tellFault } from '#backend/ai/model/model-fault.ts'
import { fail, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { readBody } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import { modes } from './career-options.ts'
import type { CareerProfiles } from './career-profiles.ts'
import { resumeFile, resumePreview } from './draw-resume.ts'
import { costs } from './resume-actions.ts'
import { atsReport } from './resume-checks.ts'
import { contentFrom, isBlank } from './resume-content.ts'
import { editResume, editShape } from './resume-edits.ts'
import { exportJson, fileOf, followExport, startExport } from './resume-exports.ts'
import { inLanguage } from './resume-translation.ts'
import { defaultSettings, type Resume, type Resumes } from './resumes.ts'
import { type TemplateKey, templateList } from './templates/template-list.ts'

/** The calls for the resumes that somebody has. */
export function resumeRoutes(
  { clock, files, model }: Backend,
  profiles: CareerProfiles,
  resumes: Resumes,
): Hono<ApiEnv> {
  const routes = newRoutes()
  // Remembers which resume each idempotency key has led to, so that a repeated request doesn't
  // make a second one.
  const created = new OwnedThings<{ id: string; owner: Owner; resume: Resume }>()
  const find = (c: Context<ApiEnv>) => resumes.find(c.var.owner, c.req.param('id')!)
  const answer = (resume: Resume) => ({ resume: resumes.json(resume) })
  const drawn = (resume: Resume) => {
    const { title, language, versions, owner } = resume
    return { title, language, draft: versions.content, photo: profiles.of(owner).photo }
  }

  routes.get('/ai/resumes', (c) => ok(c, { resumes: resumes.of(c.var.owner).map((resume) => resumes.json(resume)) }))

  routes.post('/ai/resumes', async (c) => {
    const body = await readBody(c, {
      idempotency_key: z.string().min(16),
      language: keysOf(languages).optional(),
      mode: keysOf(modes).optional(),
      template_key: keysOf(templateList).optional(),
    })
    const { owner } = c.var
    const known = created.get(owner, body.idempotency_key)
    // Comes before the checks below: a repeat gets its resume back even if the profile has been
    // emptied or the limit reached since.
    if (known) return ok(c, answer(known.resume))
    const { facts } = profiles.of(owner)
    const language = (body.language ?? 'fa') as Language
    const content = contentFrom(facts, language)
    if (isBlank(content)) {
      // The profile holds something although the content came out blank, so the reason asks to
      // confirm entries rather than to write some.
      const waits = Object.values(facts.sections).some(({ length }) => length > 0)
      const reason = waits
        ? 'هنوز چیزی برای رزومه تأیید نشده است؛ موارد علامت‌دار را در «پروفایل شغلی» ببینید و تأیید کنید.'
        : 'رزومه هنوز جز نام چیزی ندارد. در «پروفایل شغلی» یک سابقه، درس، مهارت یا چند کلمه دربارهٔ خودتان بنویسید.'
      fail('VALIDATION_FAILED', 422, reason, { meta: { actions: [{ action: 'open_profile' }] } })
    }
    resumes.refuseTooMany(owner)

    const template: TemplateKey = body.template_key ?? 'clear'
    const draft = { content, template, settings: defaultSettings() }
    // Added before it is translated, so that the answer has an id to ask for; until then the draft
    // holds the profile's own words.
    const resume = resumes.add(draft, {
      owner,
      language,
      madeFrom: facts,
      mode: body.mode ?? 'general',
      status: 'generating',
      title: language === 'fa' ? `رزومهٔ ${facts.professional_title || facts.display_name || 'من'}` : 'Resume',
    })
    // Nothing is awaited between looking up the key and this line, so two requests with the same
    // key can't both create a resume.
    created.add({ id: body.idempotency_key, owner, resume })
    const write = async () => {
      const written = await inLanguage(model, content, language)
      const { display_name: name } = written.content.basics
      // The name is taken from the translated content, so the title stays a bare "Resume" until
      // the translation is there.
      if (language === 'en' && name) resume.title = `Resume – ${name}`
      resume.said = written.said
      resumes.begin(resume, { ...draft, content: written.content })
    }
    // Deleting the resume makes this false, which tells `workingWhile` that the work is no longer
    // wanted.
    const isWanted = () => resumes.get(owner, resume.id) !== undefined
    // The catch belongs to the promise itself: after half a second nobody awaits it any more, and
    // a late fault would be an unhandled rejection. The failure is told through the status
    // instead.
    const writing = workingWhile(isWanted, write).catch((fault) => {
      tellFault(fault)
      resume.status = 'failed'
    })
    // The application follows what takes longer, such as a whole translation.
    await Promise.race([writing, setTimeout(500)])
    return ok(c, answer(resume))
  })

  routes.post('/ai/resumes/estimate', async (c) => {
    const { action, resume_id } = await readBody(c, { action: z.string(), resume_id: z.string().optional() })
    // Called for its refusal only: the resume has to exist and belong to the caller.
    if (resume_id) resumes.find(c.var.owner, resume_id)
    // Guests and actions without a listed cost are quoted as free, with null for both amounts; a
    // cost of 2 gives "2" for both.
    const credits = c.var.customer ? (costs[action] ?? 0) : 0
    const text = credits > 0 ? String(credits) : null
    return ok(c, { estimate: { free: credits === 0, estimated_credits: text, maximum_credits: text } })
  })

  routes.get('/ai/resumes/:id', async (c) => {
    // Uses `find` rather than `findReady`, so that a resume can be followed while it is still
    // being written. `allSettled` keeps a file that can't be drawn from failing the call; its
    // export just shows as failed.
    const resume = find(c)
    // It tells how far its files are.
    await Promise.allSettled(resume.exports.map(followExport))
    return ok(c, answer(resume))
  })

  routes.patch('/ai/resumes/:id', whileAwaited, async (c) => {
    const edit = await readBody(c, editShape)
    const resume = resumes.findReady(c.var.owner, c.req.param('id'))
    await editResume(model, resume, edit, profiles.of(c.var.owner))
    // Reached only when the edit went through; a refused one throws before.
    resumes.touch(resume)
    return ok(c, answer(resume))
  })

  routes.delete('/ai/resumes/:id', (c) => {
    resumes.remove(find(c))
    return ok(c)
  })

  routes.get('/ai/resumes/:id/preview', async (c) =>
    ok(c, { html: await resumePreview(drawn(resumes.findReady(c.var.owner, c.req.param('id')))) }),
  )

  routes.post('/ai/resumes/:id/ats', (c) => {
    const { language, versions } = resumes.findReady(c.var.owner, c.req.param('id'))
    return ok(c, { ats: atsReport({ ...versions.content, language }) })
  })

  routes.post('/ai/resumes/:id/exports', async (c) => {
    const { format } = await readBody(c, { format: z.enum(['pdf', 'docx']) })
    if (format === 'docx' && !c.var.customer) fail('AUTH_REQUIRED', 401, 'برای دریافت فایل Word وارد حساب خود شوید.')
    const resume = resumes.findReady(c.var.owner, c.req.param('id'))
    const version = resume.versions.number
    // Collected now and not inside `make`, which runs seconds later: the file gets the title and
    // draft that go with `version`.
    const page = drawn(resume)
    // Asking again for the same format and version returns the export under way, but a failed one
    // doesn't count, so that asking again means another try.
    const known = resume.exports.find((made) => made.format === format && made.version === version && !hasFailed(made))
    const made = known ?? startExport(clock, { format, version, make: () => resumeFile(page, format) })
    // Keeps one export per format. After an edit from version 3 to 4, a new PDF replaces that of
    // version 3, whose id is then no longer found, while a Word file of version 3 stays and is
    // told as stale.
    resume.exports = [...resume.exports.filter((other) => other.format !== format), made]
    return ok(c, { export: exportJson(resume, made) })
  })

  const findExport = (c: Context<ApiEnv>) => {
    const resume = find(c)
    const made = resume.exports.find(({ id }) => id === c.req.param('export'))
    return { resume, made: made ?? fail('NOT_FOUND', 404, 'این فایل پیدا نشد؛ دوباره آن را بسازید.') }
  }

  routes.get('/ai/resumes/:id/exports/:export', async (c) => {
    const { resume, made } = findExport(c)
    // The call during which drawing fails throws the error; later ones return at once and report
    // the status "failed".
    await followExport(made)
    return ok(c, { export: exportJson(resume, made) })
  })

  routes.get('/ai/resumes/:id/exports/:export/download', async (c) => {
    // Only `followExport` sets the status to "ready", so a download is refused with 404 until the
    // export or its resume has been asked for once the file was due.
    const file = await fileOf(findExport(c).made)
    return files.send(c, files.keep(file, c.var.owner).id)
  })

  return routes
}

const hasFailed = ({ status }: { status: string }) => status === 'failed'
