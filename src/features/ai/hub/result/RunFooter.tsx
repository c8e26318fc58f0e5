import { readDouble } from '#core/api/json.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatWholeNumberText } from '#ui/format/numbers.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiToolRun } from '../runs/ai-tool-run.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { RunFeedbackPrompt } from './RunFeedbackPrompt.tsx'
import type { Vote } from './run-feedback.ts'

interface RunFooterProps {
  tool: AiToolDefinition
  run: Pick<AiToolRun, 'runId' | 'chargedCredits'>
  question?: string
  onVoted?: (vote: Vote, reason?: string) => void
}

/** Below a run's result: what it has cost, and whether it has helped. */
export function RunFooter({ tool, run, question, onVoted }: RunFooterProps) {
  const copyText = useCopyText()
  const { runId, chargedCredits } = run
  return (
    <Column>
      {(readDouble(chargedCredits) ?? 0) > 0 && (
        <Text type="body-3" color="text-muted" onPage data-testid="run-credits">
          {copyText('اعتبار مصرف‌شده: {n}', { n: formatWholeNumberText(chargedCredits, { roundUp: true }) })}
        </Text>
      )}
      <RunFeedbackPrompt
        key={runId}
        runId={runId}
        reasons={tool.feedbackReasons}
        question={question ?? copyText('این نتیجه مفید بود؟')}
        onVoted={onVoted}
      />
    </Column>
  )
}
