import { newId } from '#backend/core/ids.ts'
import { type Fact, noFacts, type ReadCareer, type SectionKey, sectionKeys } from './career-facts.ts'
import { fields } from './career-options.ts'
import { readYearMonth } from './dates.ts'
import type { ToldCareer, ToldEntry } from './written-resume.ts'

/**
 * What was read, as the profile keeps it. Whatever was guessed waits for its user's word, and so do sentences unless they
 * are the user's own.
 */
export function factsOf(told: ToldCareer, { areOwnWords = false } = {}): ReadCareer | undefined {
  const { sections, rest } = told
  const facts: ReadCareer = {
    ...noFacts(),
    display_name: told.display_name ?? '',
    professional_title: told.professional_title ?? '',
    summary_source: told.about_themselves ?? '',
    contact: filled(told.contact),
    personal: filled(told.personal),
    about: rest.map((name) => ({ id: newId('fact'), status: areOwnWords ? 'confirmed' : 'needs_review', name })),
  }
  for (const section of sectionKeys) {
    facts.sections[section] = (sections[section] ?? []).flatMap((entry) => factOf(section, entry) ?? [])
  }
  const isEmpty = [...Object.values(facts.sections), facts.about].every(({ length }) => length === 0)
  return isEmpty && !facts.professional_title && !facts.summary_source ? undefined : facts
}

const filled = (texts: Record<string, string | null>) =>
  Object.fromEntries(Object.entries(texts).filter((entry): entry is [string, string] => Boolean(entry[1])))

function factOf(section: SectionKey, { guessed, ...told }: ToldEntry): Fact | undefined {
  const guesses = (guessed as string[]).filter((field) => field in told)
  const values = Object.entries(told).flatMap(([field, value]) => {
    const read = fields[section][field] === 'date' && typeof value === 'string' ? readYearMonth(value) : value
    return read === null || read === undefined || read === '' ? [] : [[field, read] as const]
  })
  if (!values.some(([, value]) => typeof value === 'string')) return undefined
  const fact = Object.fromEntries(values)
  const isUndated = section === 'experiences' && !fact.start
  const uncertain = guesses.length === 0 && isUndated ? ['start'] : guesses
  return {
    id: newId('fact'),
    status: guesses.length > 0 ? 'needs_review' : 'confirmed',
    ...(uncertain.length > 0 && { uncertain }),
    ...fact,
  }
}
