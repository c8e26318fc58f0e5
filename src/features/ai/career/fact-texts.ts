import { readStringField, readStringList, readStringOrNull } from '#core/api/json.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { formatYearMonthRange } from '#ui/format/dates.ts'
import type { CareerFact } from './career-profile.ts'
import type { CareerToolConfig } from './career-tool-config.ts'
import { resumeFieldLabel } from './field-labels.ts'

// How users read the entries of a career profile.

const titleFields = new Map([
  ['experiences', 'role'],
  ['education', 'degree'],
  ['languages', 'language'],
  ['awards', 'title'],
  ['links', 'label'],
  ['custom_sections', 'title'],
])

const subtitleFields = new Map([
  ['experiences', ['company']],
  ['education', ['field', 'institution']],
  ['skills', ['category']],
  ['projects', ['role']],
  ['languages', ['level']],
  ['certifications', ['issuer']],
  ['awards', ['issuer']],
  ['links', ['url']],
  ['custom_sections', ['items']],
])

/** The field that titles an entry; no entry goes without it. */
export const titleFieldOf = (section: string): string => titleFields.get(section) ?? 'name'

/** Nothing for a field that is absent or blank. */
function factFieldText({ fields }: CareerFact, field: string): string | undefined {
  const value = fields[field]
  const text = Array.isArray(value) ? readStringList(fields, field).join('، ') : readStringField(fields, field)
  return text.trim() || undefined
}

export const factTitle = (section: string, fact: CareerFact): string =>
  factFieldText(fact, titleFieldOf(section)) ?? factFieldText(fact, 'company') ?? factFieldText(fact, 'name') ?? '—'

export function factSubtitle(
  config: Pick<CareerToolConfig, 'languageLevels' | 'skillLevels'>,
  section: string,
  fact: CareerFact,
): string | undefined {
  const texts = subtitleFields.get(section)?.map((field) => factFieldText(fact, field))
  const text = texts?.filter(Boolean).join('، ')
  // A job without a title goes by its company.
  if (!text || text === factTitle(section, fact)) return undefined
  return section === 'languages' ? optionLabel([...config.languageLevels, ...config.skillLevels], text) : text
}

/** When it was; empty where nobody knows. */
export function factPeriodText({ fields }: CareerFact): string {
  const first = (...names: string[]) => names.map((name) => readStringOrNull(fields, name)).find(Boolean)
  return formatYearMonthRange(
    first('start', 'issue_date', 'date'),
    first('end', 'expiry_date'),
    fields.is_current === true,
  )
}

/** Which fields were guessed; empty where nobody says. */
export const uncertainFieldsText = ({ fields }: CareerFact): string =>
  readStringList(fields, 'uncertain')
    .map((field) => resumeFieldLabel(field).replace(/ \(.*/, ''))
    .join('، ')

/** The section's name, as the profile and its forms show it. */
export const sectionLabel = ({ sections }: Pick<CareerToolConfig, 'sections'>, section: string): string =>
  optionLabel(sections, section)
