import type { SocialContentConfig } from '../social-content-config.ts'
import type { PrePublishCheck, PrePublishNotice } from './pre-publish-check.ts'

const knownStatuses = ['pass', 'attention', 'risk']

/** Nothing can pass rules that nobody could look up. */
export function dimensionStatus({ statuses, available }: PrePublishCheck, dimension: string): string {
  const status = statuses.get(dimension) ?? 'unknown'
  return knownStatuses.includes(status) && (available || status !== 'pass') ? status : 'unknown'
}

interface ShownCheck {
  /** The platform's own rules count here. */
  readonly hasGuidance: boolean
  readonly dimensions: readonly string[]
  readonly notices: readonly PrePublishNotice[]
}

/** What the user sees of a check, the dimensions in the tool's order. */
export function shownCheck(
  check: PrePublishCheck,
  { features, dimensions }: Pick<SocialContentConfig, 'features' | 'dimensions'>,
): ShownCheck {
  const hasGuidance = features.policyGuidance && check.policyGuidance
  const known = [...dimensions.keys()].filter((dimension) => check.statuses.has(dimension))
  const others = [...check.statuses.keys()].filter((dimension) => !dimensions.has(dimension))
  return {
    hasGuidance,
    dimensions: [...known, ...others].filter((dimension) => hasGuidance || check.statuses.get(dimension) !== 'unknown'),
    notices: check.notices.filter(({ kind }) => hasGuidance || kind !== 'platform'),
  }
}
