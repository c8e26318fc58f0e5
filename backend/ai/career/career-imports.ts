import type { Hono } from 'hono'
import { z } from 'zod'
import { type Json, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { readBody } from '#backend/core/read.ts'
import { addFacts, addSentences, confirm, isUntitled, type ReadCareer, sectionKeys } from './career-facts.ts'
import { type CareerProfiles, profileJson } from './career-profiles.ts'
import type { Resumes } from './resumes.ts'

interface CareerImport {
  id: string
  owner: Owner
  source: 'text' | 'document'
  status: 'review' | 'merged'
  facts: ReadCareer
}

/** What was read from a text or a file, until its user says what of it is right. */
export class CareerImports {
  readonly #all = new OwnedThings<CareerImport>('این اطلاعات دیگر در دسترس نیست؛ متن یا فایل را دوباره بدهید.')

  add(owner: Owner, source: CareerImport['source'], facts: ReadCareer): CareerImport {
    return this.#all.add({ id: newId('imp'), owner, source, status: 'review', facts })
  }

  find(owner: Owner, id: string): CareerImport {
    return this.#all.find(owner, id)
  }

  remove(found: CareerImport): void {
    this.#all.remove(found)
  }
}

function importJson({ id, source, status, facts }: CareerImport): Json {
  const { display_name, professional_title, contact, personal, sections } = facts
  const all = { ...sections, about: facts.about }
  const items = Object.values(all).flat()
  return {
    id,
    source_type: source,
    status,
    items: items.length,
    needs_review: items.filter((fact) => fact.status === 'needs_review').length,
    candidate: {
      basics: { display_name, professional_title, contact, personal },
      sections: Object.fromEntries(Object.entries(all).filter(([, found]) => found.length > 0)),
    },
  }
}

export function importRoutes(imports: CareerImports, profiles: CareerProfiles, resumes: Resumes): Hono<ApiEnv> {
  const routes = newRoutes()
  const path = '/ai/career/imports/:id'

  routes.get(path, (c) => ok(c, { import: importJson(imports.find(c.var.owner, c.req.param('id'))) }))

  routes.delete(path, (c) => {
    imports.remove(imports.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.post(`${path}/merge`, async (c) => {
    const { accepted } = await readBody(c, {
      accepted: z.partialRecord(z.enum([...sectionKeys, 'about']), z.array(z.looseObject({ id: z.string() }))),
      basics: z.record(z.string(), z.unknown()),
    })
    const { owner } = c.var
    const found = imports.find(owner, c.req.param('id'))
    const profile = profiles.of(owner)
    // The answer to the first time may have been lost: then the second finds all done.
    if (found.status === 'review') {
      const ticked = new Set(Object.values(accepted).flatMap((facts) => facts?.map(({ id }) => id) ?? []))
      const { about, sections, ...basics } = structuredClone(found.facts)
      for (const key of sectionKeys) sections[key] = sections[key].filter(({ id }) => ticked.has(id))
      // Ticking says that it is right; what lacks its title still waits.
      for (const fact of Object.values(sections).flat()) if (!isUntitled(fact)) confirm(fact)
      const sentences = about.filter(({ id }) => ticked.has(id)).map(({ name }) => String(name))
      profiles.change(profile, (facts) => {
        addFacts(facts, { ...basics, sections })
        addSentences(facts, sentences)
      })
      found.status = 'merged'
    }
    return ok(c, { profile: profileJson(profile, resumes.of(owner).length) })
  })

  return routes
}
