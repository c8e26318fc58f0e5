/*
 * Lists the checks of a resume's quality, each with its title, a coloured pill for the status and
 * a message if it has one. The status picks the colour from `tones` and the label from `config`.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ResumeQuality } from '../../resume-quality.ts'
import type { ResumeEditorState } from '../resume-editor-state.ts'

/**
 * A status that is missing here gets the neutral tone.
 */
const tones = new Map([
  ['good', 'success'],
  ['attention', 'warning'],
  ['issue', 'danger'],
])

/** What was looked at, and how the resume does there. */
export function QualityChecks({ state, quality }: { state: ResumeEditorState; quality: ResumeQuality }) {
  // The labels come with the configuration, so a status without one shows its raw key instead of
  // an empty pill.
  const { atsStatuses } = useNotifierState(state).config
  return (
    <Column gap={14}>
      {quality.checks.map(({ key, title, status, message }) => (
        <Column key={key} gap={4} data-testid={`ats-${key}`}>
          <Row gap={8} justify="between">
            <Text type="heading-6">{title}</Text>
            <TonePill tone={tones.get(status) ?? 'neutral'} label={atsStatuses.get(status) ?? status} />
          </Row>
          {message && (
            <Text type="body-3" color="text-secondary" lineHeight={1.7}>
              {wrapLtrRuns(message)}
            </Text>
          )}
        </Column>
      ))}
    </Column>
  )
}
