import { copyText } from '#core/theme/copy-text.ts'
import { type CareerProfile, factsOf } from '../career-profile.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'

/** The profile's sections that each step asks for. */
const sectionsByStep = new Map([
  ['experiences', ['experiences']],
  ['education', ['education']],
  ['skills', ['skills']],
  ['projects', ['projects']],
  ['languages', ['languages', 'certifications', 'awards']],
])

/** Nobody is asked for them, but an old resume may have brought some. */
const rareSections = ['links', 'custom_sections']

/** None for a step that asks for something else. */
export function sectionsOfStep(
  { fieldKinds }: CareerToolConfig,
  step: string,
  profile: CareerProfile,
): readonly string[] | undefined {
  const brought = step === 'languages' ? rareSections.filter((section) => factsOf(profile, section).length > 0) : []
  return sectionsByStep
    .get(step)
    ?.concat(brought)
    .filter((section) => fieldKinds.has(section))
}

export const wizardSteps = ({
  wizard,
}: CareerToolConfig): readonly { readonly key: string; readonly label: string }[] =>
  wizard.length > 0 ? wizard : [{ key: 'basics', label: copyText('اطلاعات پایه') }]

const limits = new Map([
  ['experiences', 'max_experiences'],
  ['projects', 'max_projects'],
  ['skills', 'max_skills'],
])

/** How many entries a section takes; none is no limit. */
export function sectionLimit(config: CareerToolConfig, section: string): number | undefined {
  const limit = config.limits.get(limits.get(section) ?? '') ?? 0
  return limit > 0 ? limit : undefined
}
