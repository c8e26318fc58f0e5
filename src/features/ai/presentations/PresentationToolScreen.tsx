/*
 * Shows one of three steps, chosen by `step` in a state object that lives as long as the tool is
 * open here. That object also holds the actions and the open presentation, and the menu, buttons
 * and steps all get the same instance, so a change made in one shows in the others. The screen
 * itself adds only what depends on several of them: which steps can be reached, the waiting label
 * and when to scroll to the top.
 */
import { useEffect, useRef } from 'react'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { StepBar } from '#features/ai/hub/input/StepBar.tsx'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { OutlineStep } from './outline/OutlineStep.tsx'
import { PresentationMenu } from './PresentationMenu.tsx'
import { notBegun, PresentationBuilderState, type PresentationStart } from './presentation-builder-state.ts'
import { hasSlides, isPresentationInProgress } from './records/presentation.ts'
import { SlidesStep } from './slides/SlidesStep.tsx'
import { StartButtons } from './start/StartButtons.tsx'
import { StartStep } from './start/StartStep.tsx'

/** The presentation maker: a form, an outline, and the slides. */
export function PresentationToolScreen({ tool, ...start }: PresentationStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  // `values` is the snapshot to render from, `state` the object to call; the container and the
  // start values go into it when it is created.
  const [values, state] = useToolState(tool, (tool) => new PresentationBuilderState(container, tool, start))
  const { action, error } = useNotifierState(state.actions)
  const presentation = useNotifierState(state.document)
  const { config, step, outline, run } = values
  const parts = { tool, config, state }
  // A presentation without slides counts as not there yet: the third step stays unreachable, and
  // `SlidesStep` is not rendered even if `step` already says 'slides'.
  const shown = presentation && hasSlides(presentation) ? presentation : undefined
  // Read from the record and not from a running action, so the waiting label depends on what the
  // presentation itself says.
  const isInProgress = presentation !== undefined && isPresentationInProgress(presentation)

  // An empty marker to scroll to. The effect below compares the presentation's id and not the
  // record, so an update under the same id leaves the user where they are.
  const top = useRef<HTMLDivElement>(null)
  const toTop = () => reveal(top.current, 'start')
  // A new step, presentation or result begins at the top of the page.
  useEffect(toTop, [step, presentation?.id, run?.runId])
  // Depends on the error object, so a second failed validation scrolls again if it brings a new
  // object, even with the same code.
  useEffect(() => {
    // What is still missing stands there too.
    if (error?.code === 'validation') toTop()
  }, [error])

  return (
    <PageFrame
      title={tool.name || copyText('ساخت پاورپوینت')}
      actions={<PresentationMenu {...parts} onNew={toTop} />}
      footer={step === 'start' && <StartButtons {...parts} />}
      dragHidesKeyboard
    >
      <div ref={top} style={{ scrollMarginBlock: 12 }} />
      <ActionProgress
        slug={tool.slug}
        actions={state.actions}
        warnings={[notBegun]}
        waitingLabel={isInProgress && (tool.busyLabel ?? copyText('در حال ساخت ارائه…'))}
      />
      <Column gap={16}>
        <StepBar
          steps={[
            { key: 'start', label: copyText('شروع'), isReachable: true },
            { key: 'outline', label: copyText('ساختار'), isReachable: outline.rows.length > 0 },
            { key: 'slides', label: copyText('اسلایدها'), isReachable: shown !== undefined },
          ]}
          current={step}
          onSelect={(next) => state.goTo(next)}
          disabled={action !== undefined}
        />
        {step === 'start' && <StartStep {...parts} />}
        {step === 'outline' && <OutlineStep {...parts} />}
        {step === 'slides' && shown && <SlidesStep {...parts} presentation={shown} />}
      </Column>
    </PageFrame>
  )
}
