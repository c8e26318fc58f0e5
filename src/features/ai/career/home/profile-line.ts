import type { CareerProfile } from '../career-profile.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'

/** Neither a name nor any entry. */
export const isEmptyProfile = ({ displayName, sections }: CareerProfile): boolean =>
  !displayName?.trim() && [...sections.values()].every((facts) => facts.length === 0)

/** The title and how many entries each section has; empty where there is neither. */
export function profileLine({ professionalTitle, counts }: CareerProfile, { sections }: CareerToolConfig): string {
  const parts = sections.map(({ key, label }) =>
    (counts.get(key) ?? 0) > 0 ? `${label}:\u00a0${counts.get(key)}` : '',
  )
  return [professionalTitle?.trim(), ...parts].filter(Boolean).join('\u00a0· ')
}
