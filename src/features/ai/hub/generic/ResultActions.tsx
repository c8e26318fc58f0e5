import { WandSparkles } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ChatIcon, ContinueIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionChip } from '../parts/ActionChip.tsx'
import { openSignupForTool } from '../parts/open-signup-for-tool.ts'
import { RunFooter } from '../parts/RunFooter.tsx'
import { continueInChat, openHandoff } from '../parts/result-actions.ts'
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
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { action } = useNotifierState(state.actions)
  const { slug } = tool
  const isGuest = tool.guestDailyLimit !== null
  const goOn = () => {
    if (isGuest) openSignupForTool(container, navigator, slug)
    else void continueInChat({ container, navigator }, state.actions, run.runId)
  }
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
        {run.handoffs.map((handoff) => (
          <ActionChip
            key={handoff.path}
            icon={ContinueIcon}
            label={handoff.label}
            onPress={() => openHandoff({ container, navigator, slug }, handoff, run.output)}
            data-testid={`handoff-${handoff.tool}`}
          />
        ))}
      </Row>
      <AppButton
        variant="secondary"
        icon={ChatIcon}
        label={copyText(isGuest ? 'ورود و ادامه در چت هوش مصنوعی' : 'ادامه در چت هوش مصنوعی')}
        loading={action === 'continue'}
        onPress={goOn}
        data-testid="tool-continue"
      />
      <RunFooter tool={tool} run={run} />
    </Column>
  )
}
