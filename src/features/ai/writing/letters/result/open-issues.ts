import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import type { Communication, QualityIssue } from '../communication.ts'
import { type CommunicationConfig, checkStatusLabel } from '../communication-config.ts'

const settled = ['good', 'not_applicable']

/** What is still wrong with a text: as its last run said, else as it was stored with this very version. */
export function openIssues(
  { removedSentences, quality, version }: Pick<Communication, 'removedSentences' | 'quality' | 'version'>,
  config: CommunicationConfig,
  ofLastRun?: readonly QualityIssue[],
): readonly QualityIssue[] {
  const stored = quality?.version === version ? [...quality.statuses] : []
  const issues =
    ofLastRun ??
    stored
      .filter(([, status]) => !settled.includes(status))
      .map(([key, status]) => ({
        key,
        message: `${optionLabel(config.qualityChecks, key)}: ${checkStatusLabel(config, status)}`,
      }))
  // The removed sentences say it better.
  return issues.filter(({ key }) => key !== 'facts' || removedSentences.length === 0)
}
