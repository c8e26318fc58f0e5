import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { Text } from '#ui/text/Text.tsx'
import { GrowingText } from '../result/GrowingText.tsx'
import type { AiToolRun } from '../runs/ai-tool-run.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { ChangesView } from './ChangesView.tsx'

interface FinishedResultProps {
  tool: AiToolDefinition
  run: AiToolRun
  showsChanges: boolean
  onShowChanges: (shows: boolean) => void
}

/** The text that a run has brought; of a corrected one also what was changed. */
export function FinishedResult({ tool, run, showsChanges, onShowChanges }: FinishedResultProps) {
  const copyText = useCopyText()
  const { input, output, changes, notes } = run
  const isCorrection = tool.resultKind === 'text_with_changes' && input !== null
  const total = run.totalChanges ?? changes.length
  // A refinement brings another text, of which no changes are told.
  const isUnchanged = run.totalChanges === 0 || input === output
  const summary =
    total > 0 ? copyText('{n} تغییر', { n: total }) : isUnchanged && copyText('غلطی پیدا نشد؛ متن بدون تغییر است.')
  return (
    <>
      {isCorrection && changes.length > 0 && (
        <SegmentedChoice
          name="changes"
          items={[
            { value: 'off', label: copyText('متن نهایی') },
            { value: 'on', label: copyText('نمایش تغییرات') },
          ]}
          selected={showsChanges ? 'on' : 'off'}
          onSelect={(value) => onShowChanges(value === 'on')}
        />
      )}
      {isCorrection && showsChanges ? <ChangesView input={input} changes={changes} /> : <GrowingText text={output} />}
      {notes && (
        <Text type="body-3" color="text-muted">
          {wrapLtrRuns(notes)}
        </Text>
      )}
      {isCorrection && summary && (
        <Text type="body-3" color="text-muted" data-testid="changes-count">
          {summary}
        </Text>
      )}
    </>
  )
}
