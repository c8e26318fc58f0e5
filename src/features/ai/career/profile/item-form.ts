import { type JsonMap, readStringField, readStringList } from '#core/api/json.ts'
import { formatJalaliYearMonth } from '#ui/format/dates.ts'
import { splitNonEmptyLines, splitWordList } from '#ui/format/texts.ts'
import { type CareerFact, type CareerProfile, factsOf } from '../career-profile.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'

/** What stands in the form of one entry, by field. */
export type ItemDraft = Readonly<Record<string, string | boolean>>

/** The kind of each field, in their order: "text", "longtext", "list", "date", "url", "number", "bool" or "choice:a,b". */
export type FieldKinds = ReadonlyMap<string, string>

export const fieldKindsOf = ({ fieldKinds }: Pick<CareerToolConfig, 'fieldKinds'>, section: string): FieldKinds =>
  fieldKinds.get(section) ?? new Map()

export const choicesOf = (kind: string): readonly string[] | undefined =>
  kind.startsWith('choice:') ? kind.slice('choice:'.length).split(',').filter(Boolean) : undefined

export function itemDraft(kinds: FieldKinds, fact?: CareerFact): ItemDraft {
  const fields = fact?.fields ?? {}
  const read = (field: string, kind: string) => {
    if (kind === 'bool') return fields[field] === true
    if (Array.isArray(fields[field])) return readStringList(fields, field).join('\n')
    const text = readStringField(fields, field)
    return kind === 'date' ? formatJalaliYearMonth(text) : text
  }
  return Object.fromEntries([...kinds].map(([field, kind]) => [field, read(field, kind)]))
}

/** The entry as the server takes it: dates as they were typed. */
export function itemOf(kinds: FieldKinds, draft: ItemDraft, id?: string | null): JsonMap {
  const read = (field: string, kind: string) => {
    const value = draft[field] ?? ''
    if (typeof value === 'boolean') return value
    if (kind !== 'list') return value.trim() || null
    return field === 'technologies' ? splitWordList(value) : splitNonEmptyLines(value)
  }
  return {
    ...(id && { id }),
    ...Object.fromEntries([...kinds].map(([field, kind]) => [field, read(field, kind)])),
  }
}

/** Whether the profile has this entry already: an earlier attempt may have stored it whose answer was lost. */
export function hasItem(profile: CareerProfile, section: string, kinds: FieldKinds, item: JsonMap): boolean {
  const asSent = (fact: CareerFact) => itemOf(kinds, itemDraft(kinds, fact))
  const comparable = (json: JsonMap) =>
    JSON.stringify([...kinds.keys()].map((field) => [json[field]].flat().map((value) => withoutZeros(value ?? ''))))
  return factsOf(profile, section).some(
    (fact) => (!item.id || fact.id === item.id) && comparable(asSent(fact)) === comparable(item),
  )
}

/** "1401/03" is "1401/3". */
const withoutZeros = (value: unknown) =>
  typeof value === 'string' ? value.replace(/^(\d{4})\/0(\d)$/, '$1/$2') : value
