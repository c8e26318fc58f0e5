import { useEffect, useRef } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SpeechButtons } from './compose/SpeechButtons.tsx'
import { SpeechForm } from './compose/SpeechForm.tsx'
import { SpeechResultPanel } from './result/SpeechResultPanel.tsx'
import { SpeechMenu } from './SpeechMenu.tsx'
import { signInMessage } from './sign-in-message.ts'
import { isMade, type SpeechStart, TextToSpeechState } from './text-to-speech-state.ts'

/** Reads a text aloud, from the choice of a voice to the finished file. */
export function TextToSpeechScreen({ tool, ...start }: SpeechStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [values, state] = useToolState(tool, (known) => new TextToSpeechState(container, known, start))
  const { run, result, isAudioMissing } = values

  const voices = useRef<HTMLDivElement>(null)
  const made = useRef<HTMLDivElement>(null)
  const resultId = result?.id
  useEffect(() => {
    if (resultId !== undefined) reveal(made.current, 'nearest')
  }, [resultId])

  return (
    <PageFrame
      title={tool.name || copyText('تبدیل متن به صدا')}
      actions={<SpeechMenu tool={tool} state={state} />}
      footer={!isMade(values) && <SpeechButtons tool={tool} state={state} />}
      dragHidesKeyboard
    >
      <ActionProgress slug={tool.slug} actions={state.actions} />
      <Column gap={20}>
        {!result && tool.description && (
          <Text color="text-secondary" onPage>
            {wrapLtrRuns(tool.description)}
          </Text>
        )}
        {isAudioMissing && (
          <ToneLine icon={WarningIcon} tone="warning" data-testid="speech-missing">
            {copyText('این فایل صوتی دیگر در دسترس نیست؛ می‌توانید صدای تازه‌ای بسازید.')}
          </ToneLine>
        )}
        <SpeechForm tool={tool} state={state} voices={voices} />
        {run && result && (
          <div ref={made} style={{ scrollMarginBlock: 12 }}>
            <SpeechResultPanel
              tool={tool}
              state={state}
              run={run}
              result={result}
              onChangeVoice={() => reveal(voices.current, 'start')}
            />
          </div>
        )}
        <ToolSignInCard slug={tool.slug} message={copyText(signInMessage)} data-testid="speech-sign-in" />
      </Column>
    </PageFrame>
  )
}
