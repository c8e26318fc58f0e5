import { useEffect, useRef } from 'react'
import { useIsOnTop, useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { StepBar } from '#features/ai/hub/input/StepBar.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { OutlineStep } from './outline/OutlineStep.tsx'
import { isReady } from './records/written-document.ts'
import { writerTitle } from './research-tool.ts'
import { ResearchWriterScreenState, type WriterStart } from './research-writer-screen-state.ts'
import { StartButtons } from './start/StartButtons.tsx'
import { StartStep } from './start/StartStep.tsx'
import { DocumentStep } from './view/DocumentStep.tsx'
import { WriterMenu } from './WriterMenu.tsx'
import { WritingProgress } from './WritingProgress.tsx'

/** The research and the article writer: a form, for articles an outline, and the text. */
export function ResearchWriterScreen({ tool, ...start }: WriterStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isOnTop = useIsOnTop()
  const [values, state] = useToolState(tool, (tool) => new ResearchWriterScreenState(container, tool, start))
  const { action, error } = useNotifierState(state.actions)
  const document = useNotifierState(state.document)
  const { config, step, outline, elsewhere } = values
  const parts = { tool, config, state }

  useEffect(() => {
    if (elsewhere && isOnTop) navigator.replaceTop(elsewhere)
  }, [elsewhere, isOnTop, navigator])

  const top = useRef<HTMLDivElement>(null)
  const textId = step === 'document' ? document?.id : undefined
  const hasNews = step === 'start' && (error !== undefined || action !== undefined)
  // A new step or text begins at the top of the page, and there the form says how far a research is.
  useEffect(() => reveal(top.current, 'start'), [step, textId])
  useEffect(() => {
    if (hasNews) reveal(top.current, 'start')
  }, [hasNews])

  return (
    <PageFrame
      title={tool.name || copyText(writerTitle(config.isResearch))}
      actions={<WriterMenu {...parts} />}
      footer={step === 'start' && <StartButtons {...parts} />}
      dragHidesKeyboard
    >
      <div ref={top} style={{ scrollMarginBlock: 12 }} />
      <WritingProgress {...parts} />
      <Column gap={16}>
        {!config.isResearch && (
          <StepBar
            steps={[
              { key: 'start', label: copyText('شروع'), isReachable: true },
              { key: 'outline', label: copyText('ساختار'), isReachable: outline.rows.length > 0 },
              { key: 'document', label: copyText('مقاله'), isReachable: document !== undefined && isReady(document) },
            ]}
            current={step}
            onSelect={(next) => state.goTo(next)}
            disabled={action !== undefined}
          />
        )}
        {step === 'start' && <StartStep {...parts} />}
        {step === 'outline' && <OutlineStep {...parts} />}
        {step === 'document' && document && isReady(document) && <DocumentStep {...parts} document={document} />}
      </Column>
    </PageFrame>
  )
}
