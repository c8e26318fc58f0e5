import { useEffect, useRef } from 'react'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { AiIcon, DeleteIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { useToolState } from '../actions/use-tool-state.ts'
import { AboutTool } from '../input/AboutTool.tsx'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { GenericAiToolScreenState, type ToolStart } from './generic-ai-tool-screen-state.ts'
import { ToolInput } from './ToolInput.tsx'
import { ToolOptions } from './ToolOptions.tsx'
import { ToolResult } from './ToolResult.tsx'
import { canRun } from './tool-form.ts'

/** Any tool without a screen of its own, drawn from its definition. */
export function GenericAiToolScreen({ tool, ...start }: ToolStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [values, state] = useToolState(tool, (tool) => new GenericAiToolScreenState(container, tool, start))
  const { action, busyLabel, error, run: followed } = useNotifierState(state.actions)
  const { form, run, fragment, answered } = values
  const { sourceRunId, prefillText } = start
  const isRunning = action === 'run'
  const isReady = action === undefined && canRun(tool, form, { sourceRunId })

  const result = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (isRunning || error) reveal(result.current, 'start')
  }, [isRunning, error])
  const isFinished = run !== undefined && fragment === undefined
  useEffect(() => {
    // Whoever is typing the next text already stays with it.
    if (isFinished && !document.activeElement?.matches('input, textarea')) reveal(result.current, 'start')
  }, [isFinished])
  const isAnswered = isFinished && answered === form

  const menu = (followed || isFinished) && (
    <ActionMenuButton
      label={copyText('نتیجه')}
      disabled={action !== undefined && !followed}
      data-testid="tool-menu"
      actions={[
        {
          label: copyText('حذف این نتیجه'),
          icon: DeleteIcon,
          danger: true,
          onPress: () => void state.deleteResult(),
          'data-testid': 'tool-delete',
        },
      ]}
    />
  )

  return (
    <PageFrame title={tool.name} actions={menu} dragHidesKeyboard>
      <Column gap={16}>
        <AboutTool
          tool={tool}
          sourceNote={
            sourceRunId !== undefined &&
            prefillText === undefined &&
            copyText('متن نتیجهٔ قبلی شما استفاده می‌شود؛ می‌توانید متن دیگری هم بنویسید.')
          }
        />
        <ToolInput tool={tool} form={form} state={state} disabled={isRunning} />
        <ToolOptions tool={tool} form={form} state={state} disabled={isRunning} />
        <AppButton
          label={isRunning ? busyLabel! : tool.submitLabel}
          icon={AiIcon}
          variant={isAnswered && !isRunning ? 'secondary' : 'primary'}
          loading={isRunning}
          onPress={isRunning || isReady ? () => void state.runTool() : undefined}
          data-testid="tool-run"
        />
        <div ref={result} style={{ scrollMarginBlock: 12 }}>
          <ToolResult tool={tool} state={state} />
        </div>
      </Column>
    </PageFrame>
  )
}
