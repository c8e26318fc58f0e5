import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CopyIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ToolErrorCard } from '../access/ToolErrorCard.tsx'
import { CallOffButton } from '../result/CallOffButton.tsx'
import { GrowingText } from '../result/GrowingText.tsx'
import { OnceLate } from '../result/OnceLate.tsx'
import { RunProgressPanel } from '../result/RunProgressPanel.tsx'
import { WaitingNote } from '../result/WaitingNote.tsx'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { FinishedResult } from './FinishedResult.tsx'
import type { GenericAiToolScreenState } from './generic-ai-tool-screen-state.ts'
import { ResultActions } from './ResultActions.tsx'

/** What came of the last press on the tool's button: its failure, its result, and where that can go. */
export function ToolResult({ tool, state }: { tool: AiToolDefinition; state: GenericAiToolScreenState }) {
  const copyText = useCopyText()
  const { run, fragment, showsChanges } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const isRunning = action === 'run'
  const finished = fragment === undefined ? run : undefined
  const text = fragment ?? run?.output
  return (
    <Column gap={12}>
      <ToolErrorCard slug={tool.slug} actions={state.actions} />
      {(text || isRunning) && (
        <AppCard padding={16} data-testid="tool-result">
          <Column gap={8} aria-busy={isRunning}>
            <Row justify="between">
              <Text as="h2" type="heading-6">
                {copyText('نتیجه')}
              </Text>
              <Row flush="end" style={{ marginBlock: -8 }}>
                <AppButton
                  variant="ghost"
                  fullWidth={false}
                  icon={CopyIcon}
                  label={copyText('کپی')}
                  onPress={isRunning || !text ? undefined : () => void state.copyResult()}
                  data-testid="tool-copy"
                />
              </Row>
            </Row>
            {finished ? (
              <FinishedResult
                tool={tool}
                run={finished}
                showsChanges={showsChanges}
                onShowChanges={(shows) => state.showChanges(shows)}
              />
            ) : fragment ? (
              <GrowingText text={fragment} />
            ) : (
              <RunStage state={state} />
            )}
          </Column>
        </AppCard>
      )}
      {finished && !isRunning && <ResultActions tool={tool} run={finished} state={state} />}
    </Column>
  )
}

/** What happens before the first word. */
function RunStage({ state }: { state: GenericAiToolScreenState }) {
  const copyText = useCopyText()
  const { stageLabel, run } = useNotifierState(state.actions)
  const stage = run && (run.stageLabel ?? copyText(run.status === 'queued' ? 'در صف' : 'در حال انجام…'))
  const way = <CallOffButton actions={state.actions} />
  const note = (
    <OnceLate actions={state.actions}>
      <WaitingNote actions={state.actions} />
    </OnceLate>
  )
  if (run?.progress) {
    return (
      <RunProgressPanel progress={run.progress} label={stage} note={note}>
        {way}
      </RunProgressPanel>
    )
  }
  const text = stageLabel ?? stage
  if (!text) return <SkeletonBlock height={72} />
  return (
    <Column gap={8}>
      <Row gap={12}>
        <Text role="status" style={{ flex: 1 }}>
          {text}
        </Text>
        {way}
      </Row>
      {note}
    </Column>
  )
}
