/*
 * Turns a career as it was told into facts for the profile. `factOf` cleans each entry and decides
 * whether it needs review; `factsOf` gathers them and fills in title and contacts. The order
 * matters: the title may come from the experiences, and links may only fill contacts that the
 * details have left empty.
 */
import { latinDigits } from '#backend/core/digits.ts'
import { newId } from '#backend/core/ids.ts'
import { lettersOf } from '#backend/core/plain-text.ts'
import { type Fact, noFacts, type ReadCareer, type SectionKey, sectionKeys, textIn } from './career-facts.ts'
import { contactFields, fields } from './career-options.ts'
import { readYearMonth } from './dates.ts'
import { latestFirst } from './resume-content.ts'
import type { ToldCareer, ToldEntry } from './written-career.ts'

/**
 * What was read, as the profile keeps it; nothing where no section has an entry. What was guessed waits for its user's
 * word.
 */
export function factsOf({ sections, details, ...told }: ToldCareer): ReadCareer | undefined {
  const facts: ReadCareer = {
    ...noFacts(),
    display_name: filled(told.display_name),
    about: told.about_themselves.map((name) => ({ id: newId('fact'), status: 'confirmed', name })),
  }
  for (const section of sectionKeys) {
    facts.sections[section] = (sections[section] ?? []).flatMap((entry) => factOf(section, entry) ?? [])
  }
  if (Object.values(facts.sections).every(({ length }) => length === 0)) return undefined

  // A guessed job must not lend its role to the title before its user has confirmed it.
  const sure = facts.sections.experiences.filter(({ status }) => status === 'confirmed')
  facts.professional_title =
    filled(told.professional_title) || latestFirst(sure).map((job) => textIn(job, 'role'))[0] || ''
  for (const { kind, text } of details.filter(({ text }) => filled(text))) {
    const group = contactFields.includes(kind) ? facts.contact : facts.personal
    // The first text of a kind wins; later ones are dropped.
    group[kind] ||= kind === 'phone' ? latinDigits(text) : text
  }
  // They stand beside the other contacts.
  facts.sections.links = facts.sections.links.filter((link) => {
    const url = textIn(link, 'url')
    // The filter also fills the contacts as it goes: a first GitHub link moves there, while a
    // second one finds the contact taken and stays in the list.
    const page = ['linkedin', 'github'].find((name) => url.includes(`${name}.com/`) && !facts.contact[name])
    if (page) facts.contact[page] = url
    return !page
  })
  return facts
}

/** «[…]» says nothing. */
const filled = (text: string | null) => (text && lettersOf(text) ? text : '')

function factOf(section: SectionKey, { guessed, ...told }: ToldEntry): Fact | undefined {
  const guesses = Array.isArray(guessed) ? guessed.filter((field) => field in told) : []
  const values = Object.entries(told).flatMap(([field, value]) => {
    const read = fields[section][field] === 'date' && typeof value === 'string' ? readYearMonth(value) : value
    const isEmpty = typeof read === 'string' ? !filled(read) : read === null || read === undefined
    return isEmpty ? [] : [[field, read] as const]
  })
  // Flags or lists alone make no entry; at least one text or readable date is needed.
  if (!values.some(([, value]) => typeof value === 'string')) return undefined
  const fact = Object.fromEntries(values)
  const isUndated = section === 'experiences' && !fact.start
  // A job without a start is marked uncertain in that field but stays confirmed, since nothing in
  // it was guessed.
  const uncertain = guesses.length === 0 && isUndated ? ['start'] : guesses
  return {
    id: newId('fact'),
    status: guesses.length > 0 ? 'needs_review' : 'confirmed',
    ...(uncertain.length > 0 && { uncertain }),
    ...fact,
  }
}
