import type { JsonMap } from '#core/api/json.ts'
import type { CareerProfile } from '../career-profile.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'

/** The texts of the wizard's first step, by field: "display_name" and the like, "contact/email", "personal/gender". */
export type Basics = Readonly<Record<string, string>>

export function basicsOf(profile: CareerProfile, config: CareerToolConfig): Basics {
  const { displayName, professionalTitle, summarySource, contact, personal } = profile
  const texts = (group: string, fields: readonly string[], known: ReadonlyMap<string, string>) =>
    Object.fromEntries(fields.map((field) => [`${group}/${field}`, known.get(field) ?? '']))
  return {
    display_name: displayName ?? '',
    professional_title: professionalTitle ?? '',
    summary_source: summarySource ?? '',
    ...texts('contact', config.contactFields, contact),
    ...texts('personal', config.personalFields, personal),
  }
}

/** All of them, empty ones too: the server replaces what it has. */
export function basicsBody(basics: Basics): JsonMap {
  const entries = Object.entries(trimmed(basics))
  const group = (name: string) =>
    Object.fromEntries(
      entries.flatMap(([field, text]) => (field.startsWith(`${name}/`) ? [[field.slice(name.length + 1), text]] : [])),
    )
  return {
    ...Object.fromEntries(entries.filter(([field]) => !field.includes('/'))),
    contact: group('contact'),
    personal: group('personal'),
  }
}

/** As the server stores them. */
export const trimmed = (basics: Basics): Basics =>
  Object.fromEntries(Object.entries(basics).map(([field, text]) => [field, text.trim()]))

/** The fields in which something else stands than the server has. */
export const changedFields = (typed: Basics, stored: Basics): string[] =>
  Object.keys(typed).filter((field) => typed[field]!.trim() !== (stored[field] ?? '').trim())
