import { type JsonMap, readMapField, readMapList, readStringField, readStringList } from '#core/api/json.ts'
import { isSame, keepTyped } from '#features/ai/hub/texts/keep-typed.ts'
import { splitNonEmptyLines, splitWordList } from '#ui/format/texts.ts'
import type { Resume } from '../resume.ts'

export type ResumeSection = 'summary' | 'experience' | 'projects' | 'skills'

/** The texts that users edit, by field: "summary", "experience/REF/bullets", "projects/REF/description", "skills/0/items". */
export type ResumeFields = Readonly<Record<string, string>>

type Content = Pick<Resume, 'content' | 'language'>

export const sectionOf = (field: string) => field.split('/')[0] as ResumeSection

export const itemsOf = ({ content }: Pick<Resume, 'content'>, section: 'experience' | 'projects') =>
  readMapList(content, section)

/** The positions of the skill groups that stand in the fields. */
export const skillGroupsIn = (fields: ResumeFields): number[] =>
  Object.keys(fields).flatMap((field) => /^skills\/(\d+)\/name$/.exec(field)?.slice(1).map(Number) ?? [])

export function fieldsOf({ content, language }: Content): ResumeFields {
  const itemFields = (section: 'experience' | 'projects', read: (item: JsonMap) => readonly [string, string][]) =>
    itemsOf({ content }, section).flatMap((item) =>
      item.ref ? read(item).map(([name, text]) => [`${section}/${item.ref}/${name}`, text]) : [],
    )
  const comma = language === 'en' ? ', ' : '، '
  return Object.fromEntries([
    ['summary', readStringField(content, 'summary')],
    ...itemFields('experience', (item) => [['bullets', readStringList(item, 'bullets').join('\n')]]),
    ...itemFields('projects', (item) =>
      'description' in item ? [['description', readStringField(item, 'description')]] : [],
    ),
    ...readMapList(readMapField(content, 'skills'), 'groups').flatMap((group, index) => [
      [`skills/${index}/name`, readStringField(group, 'name')],
      [`skills/${index}/items`, readStringList(group, 'items').join(comma)],
    ]),
  ])
}

/** A section as it is to be stored: what has no field in the editor stays as it is in `content`. */
export function sectionValue(section: ResumeSection, { content }: Pick<Resume, 'content'>, fields: ResumeFields) {
  if (section === 'summary') return fields.summary!.trim()
  if (section === 'skills') {
    const groups = skillGroupsIn(fields).map((index) => ({
      name: fields[`skills/${index}/name`]!.trim(),
      items: splitWordList(fields[`skills/${index}/items`]!),
    }))
    return { groups }
  }
  return itemsOf({ content }, section).map((item) => {
    const bullets = fields[`${section}/${item.ref}/bullets`]
    const description = fields[`${section}/${item.ref}/description`]
    return {
      ...item,
      ...(bullets !== undefined && { bullets: splitNonEmptyLines(bullets) }),
      ...(description !== undefined && { description: description.trim() }),
    }
  })
}

/** The fields as they come back once a section of them is stored. */
export const fieldsAfter = (resume: Content, section: ResumeSection, value: unknown): ResumeFields =>
  fieldsOf({ ...resume, content: { ...resume.content, [section]: value } })

/** The fields in which something else stands than the server has, but for blanks at their edges. */
export const changedFields = (typed: ResumeFields, stored: ResumeFields): string[] =>
  Object.keys(typed).filter((field) => !isSame(partsOf(field, typed), partsOf(field, stored)))

const partsOf = (field: string, fields: ResumeFields) => {
  const text = fields[field] ?? ''
  return field.endsWith('/items') ? splitWordList(text) : splitNonEmptyLines(text)
}

interface TypedFields {
  readonly typed: ResumeFields
  readonly stored: ResumeFields
  /** Sent since the last answer. */
  readonly unanswered: readonly ResumeFields[]
}

/** What stands in the fields once another version has been read, and whether something typed had to give way to it. */
export function fieldsBeside(now: ResumeFields, { typed, stored, unanswered }: TypedFields) {
  const kept = keepTyped(typed, { before: stored, sent: unanswered, now })
  const known = Object.keys(now).map((field) => [field, kept[field]!])
  const fields: ResumeFields = withWholeSkills(Object.fromEntries(known), now, { typed, stored, unanswered })
  const wasTyped = changedFields(typed, stored)
  return { fields, isOverwritten: changedFields(typed, fields).some((field) => wasTyped.includes(field)) }
}

/** Groups have no names but their positions: once one has come or gone, the skills of two versions can't be mixed. */
function withWholeSkills(fields: ResumeFields, now: ResumeFields, { typed, stored, unanswered }: TypedFields) {
  const counts = [typed, stored, now].map((version) => skillGroupsIn(version).length)
  if (counts.every((count) => count === counts[0])) return fields
  const isTheirs = ![stored, ...unanswered].some((known) => isSame(skillsIn(known), skillsIn(now)))
  const isTyped = !isSame(skillsIn(typed), skillsIn(stored))
  return { ...withoutSkills(fields), ...skillsIn(isTyped && !isTheirs ? typed : now) }
}

const isSkill = (field: string) => sectionOf(field) === 'skills'
const skillsIn = (fields: ResumeFields): ResumeFields =>
  Object.fromEntries(Object.entries(fields).filter(([field]) => isSkill(field)))
const withoutSkills = (fields: ResumeFields): ResumeFields =>
  Object.fromEntries(Object.entries(fields).filter(([field]) => !isSkill(field)))
