import { WandSparkles } from 'lucide-react'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionChip } from '../result/ActionChip.tsx'
import { ContinueInChatButton } from '../result/ContinueInChatButton.tsx'
import { HandoffChips } from '../result/HandoffChips.tsx'
import { RunFooter } from '../result/RunFooter.tsx'
import type { AiToolRun } from '../runs/ai-tool-run.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import type { GenericAiToolScreenState } from './generic-ai-tool-screen-state.ts'

interface ResultActionsProps {
  tool: AiToolDefinition
  run: AiToolRun
  state: GenericAiToolScreenState
}

/** Where a result can go: through the tool once more, into another one, or into the chat. */
export function ResultActions({ tool, run, state }: ResultActionsProps) {
  const { slug } = tool
  return (
    <Column gap={12}>
      <Row wrap gap={8}>
        {tool.refinements.map(({ key, label }) => (
          <ActionChip
            key={key}
            icon={WandSparkles}
            label={label}
            onPress={() => void state.runTool(key)}
            data-testid={`refine-${key}`}
          />
        ))}
        <HandoffChips slug={slug} run={run} text={run.output} />
      </Row>
      <ContinueInChatButton tool={tool} actions={state.actions} runId={run.runId} />
      <RunFooter tool={tool} run={run} />
    </Column>
  )
}
