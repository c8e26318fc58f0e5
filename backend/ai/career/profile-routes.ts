/*
 * Serves the career profile and applies one edit to it for each PATCH. Without an `op` the edit
 * changes the basics; with one it adds, changes, removes or confirms a single entry of a section.
 * The change runs as a callback of `profiles.edit`, which also gets the version the client started
 * from. Both routes answer with the profile as it then stands.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import { ClientFault, fail, ok, refuse } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import { newId } from '#backend/core/ids.ts'
import type { Owner } from '#backend/core/owner.ts'
import { readBody } from '#backend/core/read.ts'
import { type CareerFacts, confirm, type Fact, type FactValue, type SectionKey, sectionKeys } from './career-facts.ts'
import { contactFields, fields, limitsOf, personalFields } from './career-options.ts'
import { type CareerProfiles, profileJson } from './career-profiles.ts'
import { readYearMonth } from './dates.ts'
import type { Resumes } from './resumes.ts'
import { refuseEndless } from './text-limits.ts'

/**
 * Only the kinds of values are checked here; which fields a section may have is left to `upsert`,
 * because it depends on the section sent along.
 */
const item = z.record(z.string(), z.union([z.string(), z.boolean(), z.array(z.string()), z.null()]))
const textsFor = (names: readonly string[]) =>
  z.strictObject(Object.fromEntries(names.map((name) => [name, z.string().optional()])))

const editShape = {
  base_version: z.number().int(),
  op: z.enum(['upsert_item', 'remove_item', 'confirm_item']).optional(),
  section: z.enum(sectionKeys).optional(),
  id: z.string().optional(),
  item: item.optional(),
  display_name: z.string().optional(),
  professional_title: z.string().optional(),
  summary_source: z.string().optional(),
  contact: textsFor(contactFields).optional(),
  personal: textsFor(personalFields).optional(),
}

const labels = {
  display_name: 'نام و نام خانوادگی',
  professional_title: 'عنوان شغلی',
  summary_source: 'دربارهٔ خودتان',
  contact: 'اطلاعات تماس',
  personal: 'اطلاعات شخصی',
  description_source: 'شرح کارها',
  achievements: 'دستاوردها',
  description: 'توضیح',
}

/** The profile from which all resumes are made. */
export function profileRoutes(profiles: CareerProfiles, resumes: Resumes): Hono<ApiEnv> {
  const routes = newRoutes()
  const answer = (owner: Owner) => ({ profile: profileJson(profiles.of(owner), resumes.of(owner).length) })

  routes.get('/career/profile', (c) => ok(c, answer(c.var.owner)))

  routes.patch('/career/profile', async (c) => {
    // What remains in `basics` is just the fields that can be assigned to the facts themselves;
    // the version and whatever addresses an entry must not end up there.
    const { base_version: base, op, section, id, item: sent, ...basics } = await readBody(c, editShape)
    refuseEndless({ ...basics, ...sent }, labels)
    const { owner } = c.var
    const edit = (change: (facts: CareerFacts) => void) => profiles.edit(profiles.of(owner), base, change)

    // The assignment is shallow: a sent `contact` or `personal` replaces the whole object, so its
    // unchanged fields have to be sent too.
    if (!op) edit((facts) => void Object.assign(facts, basics))
    else if (section && op === 'upsert_item' && sent) edit((facts) => upsert(facts, section, sent, !owner.customer))
    else if (section && id && op !== 'upsert_item') {
      edit(({ sections }) => {
        const fact = sections[section].find((other) => other.id === id)
        if (!fact) fail('NOT_FOUND', 404, 'این مورد دیگر در پروفایل نیست.')
        if (op === 'remove_item') sections[section] = sections[section].filter((other) => other !== fact)
        else confirm(fact)
      })
    } else throw new ClientFault(`the edit "${op}" lacks what it needs`)
    return ok(c, answer(owner))
  })

  return routes
}

/**
 * A section that isn't listed here has no limit on its entries.
 */
const limits: Partial<Record<SectionKey, keyof ReturnType<typeof limitsOf>>> = {
  experiences: 'max_experiences',
  projects: 'max_projects',
  skills: 'max_skills',
}

/** What somebody has written by hand needs no further review. */
function upsert(
  { sections }: CareerFacts,
  section: SectionKey,
  sent: Record<string, FactValue>,
  isGuest: boolean,
): void {
  const { id, ...values } = sent
  const unknown = Object.keys(values).find((field) => !(field in fields[section]))
  if (unknown) throw new ClientFault(`"${section}" has no field "${unknown}"`)
  // All values are read before the entry is touched, so a date that can't be read leaves it as it
  // was.
  const read = Object.entries(values).map(([field, value]) => [field, readValue(section, field, value)])
  const known = sections[section].find((fact) => fact.id === id)
  if (id && !known) fail('NOT_FOUND', 404, 'این مورد دیگر در پروفایل نیست.')
  const limit = limits[section]
  // The limit counts only for new entries: in a full section, those that are there can still be
  // changed.
  if (!known && limit && sections[section].length >= limitsOf(isGuest)[limit]) {
    refuse('item', 'این بخش پر است؛ برای افزودن، اول یکی از موارد را حذف کنید.')
  }
  const fact: Fact = known ?? { id: newId('fact'), status: 'confirmed' }
  // A known entry is changed in place: it keeps its position, its id and the fields that weren't
  // sent.
  Object.assign(fact, Object.fromEntries(read))
  confirm(fact)
  if (!known) sections[section].push(fact)
}

/** Forms send dates as their users write them: "1401/03". */
function readValue(section: SectionKey, field: string, value: FactValue): FactValue {
  // Blank dates and values that aren't strings pass unread, which lets a form clear a date.
  if (fields[section][field] !== 'date' || typeof value !== 'string' || value.trim() === '') return value
  return readYearMonth(value) ?? refuse(field, 'تاریخ را مثل 1401/03 بنویسید.')
}
