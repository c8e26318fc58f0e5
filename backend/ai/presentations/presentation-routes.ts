/*
 * Lists, opens, deletes, exports and edits the presentations a user has. Handlers that work on a
 * single one look it up by owner and id, then leave the work to `presentations`. Edits share one
 * call, whose `op` picks the change; except for `restore`, each goes through `change`, which hands
 * a draft to a small function that alters it in place.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import { fail, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import type { Files } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import { presentationFile } from './file/presentation-file.ts'
import { upTo } from './limited-text.ts'
import { slideLimits, textLimits } from './options.ts'
import type { Deck, Presentations } from './presentations.ts'

const texts = z.array(z.string())
/**
 * A strict object without an `id`: a slide that brings one is refused, so only `slide_id` says
 * which slide is meant. Whether the parts suit the layout isn't checked here.
 */
const slide = z.strictObject({
  layout: z.string().min(1),
  title: upTo(textLimits.title),
  notes: upTo(textLimits.notes),
  subtitle: upTo(textLimits.subtitle).optional(),
  bullets: texts.optional(),
  columns: z.array(z.strictObject({ heading: upTo(textLimits.column_heading), bullets: texts })).optional(),
  quote: z.strictObject({ text: upTo(textLimits.quote), by: upTo(textLimits.quote_by) }).optional(),
  table: z.strictObject({ headers: texts, rows: z.array(texts) }).optional(),
  chart: z
    .strictObject({
      type: z.string(),
      labels: texts,
      series: z.array(z.strictObject({ name: z.string(), values: z.array(z.number().nullable()) })),
      unit: z.string(),
      caption: z.string(),
      source: z.string(),
    })
    .optional(),
  steps: z.array(z.strictObject({ label: z.string(), text: z.string() })).optional(),
})

/** The calls for the presentations that a user has. */
export function presentationRoutes(presentations: Presentations, files: Files): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/presentations', signedIn, (c) => {
    const page = readQuery(c, pageQuery)
    const all = presentations.of(c.var.owner).map((presentation) => presentations.summaryJson(presentation))
    return pagedList(c, 'presentations', all, page)
  })

  // Without `signedIn`, since guests may plan too and have to be able to open their outline.
  routes.get('/ai/presentations/:id', (c) =>
    ok(c, { presentation: presentations.json(presentations.find(c.var.owner, c.req.param('id'))) }),
  )

  routes.delete('/ai/presentations/:id', signedIn, (c) => {
    presentations.delete(presentations.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.post('/ai/presentations/:id/exports', signedIn, async (c) => {
    const { format } = await readBody(c, { format: z.literal('pptx') })
    const presentation = presentations.find(c.var.owner, c.req.param('id'))
    // The file is made from the finished content, and its number goes into the answer as
    // `version`, so one can tell which state was exported.
    const { number, content } = presentations.finished(presentation)
    // Made anew at each call and waited for, which is why the status below can be "ready" at once.
    const file = files.keep(await presentationFile(content, presentation), c.var.owner)
    return ok(c, {
      export: {
        id: file.id,
        format,
        status: 'ready',
        version: number,
        filename: file.name,
        size_bytes: file.content.length,
        download_path: `/api/v1/ai/presentations/${presentation.id}/exports/${file.id}`,
      },
    })
  })

  routes.get('/ai/presentations/:id/exports/:file', (c) => files.send(c, c.req.param('file')))

  routes.patch('/ai/presentations/:id', signedIn, async (c) => {
    // One body serves seven operations, so what belongs to only some of them is optional.
    const edit = await readBody(c, {
      op: z.enum(['set_theme', 'set_title', 'add_slide', 'update_slide', 'move_slide', 'delete_slide', 'restore']),
      base_version: z.int(),
      theme: z.string().optional(),
      font: z.string().optional(),
      title: upTo(textLimits.title).optional(),
      slide_id: z.string().optional(),
      layout: z.string().optional(),
      slide: slide.optional(),
      to: z.int().optional(),
      version: z.int().optional(),
    })
    const presentation = presentations.find(c.var.owner, c.req.param('id'))
    // Binds the presentation and the version the edit was based on, so that a case gives only its
    // label and its change.
    const change = (label: string, apply: (draft: Deck) => void) =>
      presentations.edit(presentation, edit.base_version, label, apply)
    // Looks in the draft, where the change will happen. A missing slide has to fail here: with the
    // -1 of `findIndex`, `splice` would take the last slide instead.
    const place = ({ slides }: Deck) => {
      const index = slides.findIndex(({ id }) => id === edit.slide_id)
      return index < 0 ? fail('NOT_FOUND', 404, 'این اسلاید دیگر در ارائه نیست.') : index
    }

    switch (edit.op) {
      case 'set_theme':
        change('تغییر قالب', (draft) => {
          draft.theme = edit.theme!
          draft.font = edit.font ?? draft.font
        })
        break
      case 'set_title':
        change('تغییر نام', (draft) => (draft.title = edit.title!))
        break
      case 'add_slide':
        change('اسلاید تازه', (draft) => {
          // Checked before adding: with 20 slides there, the next is refused.
          if (draft.slides.length >= slideLimits.max)
            fail('ACTION_NOT_ALLOWED', 409, 'این ارائه جای اسلاید دیگری ندارد؛ اول یکی را حذف کنید.')
          const added = { id: newId('sld'), layout: edit.layout!, title: edit.title!, notes: '' }
          // Goes right behind the slide that `slide_id` names. It has a title and empty notes but
          // no parts until it is edited.
          draft.slides.splice(place(draft) + 1, 0, added)
        })
        break
      case 'update_slide':
        change(`ویرایش «${edit.slide!.title}»`, (draft) => {
          // Replaces the slide as a whole: a part that isn't sent is gone afterwards. The id
          // stays, so flags and later edits still find it.
          draft.slides[place(draft)] = { id: edit.slide_id!, ...edit.slide! }
          // Whoever has put it right has looked at it.
          delete draft.flags[edit.slide_id!]
        })
        break
      case 'move_slide':
        change('جابه‌جایی اسلاید', (draft) => {
          // Taken out first, so `to` counts in the list without it: in A, B, C, moving A to 1
          // gives B, A, C.
          const [moved] = draft.slides.splice(place(draft), 1)
          // A negative `to` would count from the end in `splice`, so it becomes 0. One beyond the
          // end puts the slide last.
          draft.slides.splice(Math.max(edit.to!, 0), 0, moved!)
        })
        break
      case 'delete_slide':
        change('حذف اسلاید', (draft) => {
          // Checked before the removal, so that at least one slide remains.
          if (draft.slides.length < 2) fail('ACTION_NOT_ALLOWED', 409, 'ارائه باید دست‌کم یک اسلاید داشته باشد.')
          draft.slides.splice(place(draft), 1)
        })
        break
      case 'restore':
        // Takes two versions: the one the user was looking at and the one to bring back.
        presentations.restore(presentation, edit.base_version, edit.version!)
    }
    return ok(c, { presentation: presentations.json(presentation) })
  })

  return routes
}
