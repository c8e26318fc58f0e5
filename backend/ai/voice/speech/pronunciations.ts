import type { Hono } from 'hono'
import { z } from 'zod'
import { fail, type Json, ok, refuse } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { readBody } from '#backend/core/read.ts'
import type { Pronunciation } from '../reading/read-text.ts'

interface Entry {
  id: string
  owner: Owner
  term: string
  pronunciation: string
  enabled: boolean
  brand?: { id: string; name: string }
}

export const pronunciationLimits = { term_max_chars: 60, say_max_chars: 120, max_overrides: 20 }
const maxTerms = 50

const text = (longest: number) => z.string().trim().min(1).max(longest)
const shape = {
  term: text(pronunciationLimits.term_max_chars),
  pronunciation: text(pronunciationLimits.say_max_chars),
  enabled: z.boolean(),
}

/** How customers want their words to be read, in everything that they make. */
export class Pronunciations {
  readonly #all = new OwnedThings<Entry>('این واژه پیدا نشد.')

  add(owner: Owner, entry: Omit<Entry, 'id' | 'owner'>): Entry {
    if (this.#named(owner, entry.term)) refuse('term', 'این واژه در فرهنگ تلفظ شما هست؛ همان را ویرایش کنید.')
    if (this.of(owner).length >= maxTerms)
      fail('ACTION_NOT_ALLOWED', 409, `حداکثر ${maxTerms} واژه جا می‌شود؛ اول یکی را حذف کنید.`)
    return this.#all.add({ id: newId('term'), owner, ...entry })
  }

  /** From a text's own corrections; a known word takes the new reading. */
  learn(owner: Owner, fixes: readonly { term: string; say: string }[]): void {
    for (const { term, say: pronunciation } of fixes) {
      const known = this.#named(owner, term)
      if (known) Object.assign(known, { pronunciation, enabled: true })
      else if (this.of(owner).length < maxTerms) this.add(owner, { term, pronunciation, enabled: true })
    }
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

  /** What holds for a text beside its own corrections: the user's words before a brand's. */
  inUse(owner: Owner): Pronunciation[] {
    const entries = this.of(owner).filter(({ enabled }) => enabled)
    const own = entries.filter(({ brand }) => !brand)
    return [...own, ...entries.filter(({ brand }) => brand)].map(({ term, pronunciation, brand }) => ({
      term,
      say: pronunciation,
      source: brand ? 'brand' : 'user',
    }))
  }

  #named(owner: Owner, term: string): Entry | undefined {
    return this.of(owner).find((entry) => !entry.brand && entry.term.toLowerCase() === term.toLowerCase())
  }
}

const entryJson = ({ id, term, pronunciation, enabled, brand }: Entry): Json => ({
  id,
  term,
  pronunciation,
  enabled,
  scope: brand ? 'brand' : 'user',
  brand_profile: brand ?? null,
})

export function pronunciationRoutes(pronunciations: Pronunciations): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/pronunciations', signedIn, (c) =>
    ok(c, { terms: pronunciations.of(c.var.owner).map(entryJson), max_terms: maxTerms }),
  )

  routes.post('/ai/pronunciations', signedIn, async (c) => {
    const entry = pronunciations.add(c.var.owner, await readBody(c, shape))
    return ok(c, { term: entryJson(entry) })
  })

  routes.patch('/ai/pronunciations/:id', signedIn, async (c) => {
    const entry = pronunciations.find(c.var.owner, c.req.param('id'))
    const { term, pronunciation, enabled } = shape
    Object.assign(entry, await readBody(c, { term: term.optional(), pronunciation: pronunciation.optional(), enabled }))
    return ok(c, { term: entryJson(entry) })
  })

  routes.delete('/ai/pronunciations/:id', signedIn, (c) => {
    pronunciations.remove(pronunciations.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  return routes
}
