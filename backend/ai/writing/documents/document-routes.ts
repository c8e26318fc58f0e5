import type { Hono } from 'hono'
import { z } from 'zod'
import { fail, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import type { Files } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import type { Content } from './content.ts'
import { documentFile } from './document-file.ts'
import type { WrittenDocuments } from './document-store.ts'

const title = z.string().trim().min(1).max(160)
const level = z.union([z.literal(2), z.literal(3)])

/** The calls for the researches and articles that a user has. */
export function documentRoutes(documents: WrittenDocuments, files: Files): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/writing', signedIn, (c) => {
    const { tool, ...page } = readQuery(c, { ...pageQuery, tool: z.enum(['research_writer', 'article_writer']) })
    const all = documents.of(c.var.owner, tool)
    return pagedList(
      c,
      'documents',
      all.map((document) => documents.json(document)),
      page,
    )
  })

  routes.get('/ai/writing/:id', (c) =>
    ok(c, { document: documents.json(documents.find(c.var.owner, c.req.param('id'))) }),
  )

  routes.delete('/ai/writing/:id', signedIn, (c) => {
    documents.delete(documents.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.get('/ai/writing/:id/export', (c) => {
    if (!c.var.customer) fail('AUTH_REQUIRED', 401, 'برای دریافت فایل وارد حساب خود شوید.')
    const { format } = readQuery(c, { format: z.enum(['docx', 'markdown']) })
    const document = documents.find(c.var.owner, c.req.param('id'))
    if (!document.text) fail('NOT_FOUND', 404, 'این نوشته هنوز متنی ندارد.')
    return files.send(c, files.keep(documentFile(document, format), c.var.owner).id)
  })

  routes.patch('/ai/writing/:id', signedIn, async (c) => {
    const edit = await readBody(c, {
      op: z.enum(['set_title', 'update_section', 'move_section', 'add_section', 'delete_section', 'restore']),
      base_version: z.number().int(),
      title: title.optional(),
      heading: title.optional(),
      section_id: z.string().optional(),
      section: z
        .strictObject({
          heading: z.string().max(160),
          level,
          paragraphs: z.array(z.strictObject({ id: z.string().optional(), text: z.string().min(1) })),
        })
        .optional(),
      to: z.number().int().optional(),
      version: z.number().int().optional(),
    })
    const document = documents.find(c.var.owner, c.req.param('id'))
    const change = (label: string, apply: (draft: Content) => void) =>
      documents.edit(document, edit.base_version, label, apply)
    const place = ({ sections }: Content) => {
      const index = sections.findIndex(({ id }) => id === edit.section_id)
      return index < 0 ? fail('NOT_FOUND', 404, 'این بخش دیگر در نوشته نیست.') : index
    }

    switch (edit.op) {
      case 'set_title':
        change('تغییر عنوان', (draft) => (draft.title = edit.title!))
        break
      case 'update_section':
        change(`ویرایش «${edit.section!.heading}»`, (draft) =>
          documents.editedSection(document, draft.sections[place(draft)]!, edit.section!),
        )
        break
      case 'move_section':
        change('جابه‌جایی بخش', (draft) => {
          const [moved] = draft.sections.splice(place(draft), 1)
          draft.sections.splice(Math.max(edit.to!, 0), 0, moved!)
        })
        break
      case 'add_section':
        change('بخش تازه', (draft) => {
          const added = { id: newId('sec'), heading: edit.heading!, level: 2, paragraphs: [] }
          draft.sections.splice(place(draft) + 1, 0, added)
        })
        break
      case 'delete_section':
        change('حذف بخش', (draft) => draft.sections.splice(place(draft), 1))
        break
      case 'restore':
        documents.restore(document, edit.base_version, edit.version!)
    }
    return ok(c, { document: documents.json(document) })
  })

  return routes
}
