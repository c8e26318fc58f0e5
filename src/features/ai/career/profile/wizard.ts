import { copyText } from '#core/theme/copy-text.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'

/** The profile's sections that each step asks for. */
const sectionsByStep = new Map([
  ['experiences', ['experiences']],
  ['education', ['education']],
  ['skills', ['skills']],
  ['projects', ['projects']],
  ['languages', ['languages', 'certifications', 'awards']],
])

/** None for a step that asks for something else. */
export const sectionsOfStep = ({ fieldKinds }: CareerToolConfig, step: string): readonly string[] | undefined =>
  sectionsByStep.get(step)?.filter((section) => fieldKinds.has(section))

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
