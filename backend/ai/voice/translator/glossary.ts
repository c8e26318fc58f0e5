import type { Hono } from 'hono'
import { z } from 'zod'
import type { Language } from '#backend/ai/hub/languages.ts'
import { ClientFault, fail, type Json, ok, refuse } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { readBody } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import type { Term } from './written-translation.ts'

export const glossaryLimits = { term_max_chars: 80, max_terms: 100 }

const text = z.string().trim().min(1).max(glossaryLimits.term_max_chars)
const language = z.enum(['fa', 'en'])
const shape = {
  source_term: text,
  target_term: text.nullable(),
  source_language: language,
  target_language: language,
  do_not_translate: z.boolean(),
  case_sensitive: z.boolean(),
  enabled: z.boolean(),
  notes: z.string().nullable(),
}
type TermContent = z.output<z.ZodObject<typeof shape>>

interface Entry extends TermContent {
  id: string
  owner: Owner
  brand?: { id: string; name: string }
}

/** How customers want their own words to be translated. */
export class Glossary {
  readonly #all = new OwnedThings<Entry>('این واژه پیدا نشد.')

  add(owner: Owner, content: TermContent, brand?: Entry['brand']): Entry {
    if (this.of(owner).length >= glossaryLimits.max_terms) {
      fail('ACTION_NOT_ALLOWED', 409, `حداکثر ${glossaryLimits.max_terms} واژه جا می‌شود؛ اول یکی را حذف کنید.`)
    }
    const isKnown = this.of(owner).some(
      (entry) =>
        entry.brand?.id === brand?.id &&
        entry.source_language === content.source_language &&
        entry.source_term.toLowerCase() === content.source_term.toLowerCase(),
    )
    if (isKnown) refuse('source_term', 'این واژه در واژه‌نامهٔ شما هست؛ همان را ویرایش کنید.')
    return this.#all.add({ id: newId('gloss'), owner, ...content, brand })
  }

  of(owner: Owner): Entry[] {
    return this.#all.of(owner)
  }

  find(owner: Owner, id: string): Entry {
    return this.#all.find(owner, id)
  }

  remove(entry: Entry): void {
    this.#all.remove(entry)
  }

  /** What holds for a translation: a brand's words only when it speaks for that brand, and then before the others. */
  termsFor(owner: Owner, from: Language | null, brandId?: string): Term[] {
    const inUse = this.of(owner).filter(
      ({ enabled, source_language, brand }) => enabled && source_language === from && (!brand || brand.id === brandId),
    )
    return [...inUse.filter(({ brand }) => brand), ...inUse.filter(({ brand }) => !brand)].map((entry) => ({
      source: entry.source_term,
      target: entry.do_not_translate || entry.target_term === null ? entry.source_term : entry.target_term,
      caseSensitive: entry.case_sensitive,
    }))
  }
}

const entryJson = ({ owner, brand, ...entry }: Entry): Json => ({
  ...entry,
  scope: brand ? 'brand' : 'user',
  brand_profile: brand ?? null,
})

const check = (content: TermContent) => {
  if (content.source_language === content.target_language) throw new ClientFault('both languages are the same')
  if (!content.do_not_translate && content.target_term === null) throw new ClientFault('the term has no translation')
  return content
}

export function glossaryRoutes({ brands }: Backend, glossary: Glossary): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/glossary', signedIn, (c) =>
    ok(c, { terms: glossary.of(c.var.owner).map(entryJson), ...glossaryLimits }),
  )

  routes.post('/ai/glossary', signedIn, async (c) => {
    const { brand_profile_id: id, ...content } = await readBody(c, {
      ...shape,
      brand_profile_id: z.string().optional(),
    })
    const brand = id === undefined ? undefined : brands.chosen(c.var.customer, id)
    const entry = glossary.add(c.var.owner, check(content), brand && { id: brand.id, name: brand.name })
    return ok(c, { term: entryJson(entry) })
  })

  routes.patch('/ai/glossary/:id', signedIn, async (c) => {
    const entry = glossary.find(c.var.owner, c.req.param('id'))
    Object.assign(entry, check(await readBody(c, shape)))
    return ok(c, { term: entryJson(entry) })
  })

  routes.delete('/ai/glossary/:id', signedIn, (c) => {
    glossary.remove(glossary.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  return routes
}
