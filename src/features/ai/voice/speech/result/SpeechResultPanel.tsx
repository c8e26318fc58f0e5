import { AudioLines, FastForward, Gauge, Rewind, SpellCheck } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { HandoffChips } from '#features/ai/hub/result/HandoffChips.tsx'
import { RunFeedbackPrompt } from '#features/ai/hub/result/RunFeedbackPrompt.tsx'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { type IconDrawing, RetryIcon, UserIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { openMisreadWord } from '../pronunciation/MisreadWordSheet.tsx'
import { openPronunciationFixes } from '../pronunciation/PronunciationFixSheet.tsx'
import type { SpeechResult } from '../speech-result.ts'
import type { TextToSpeechState } from '../text-to-speech-state.ts'
import { SpeechResultCard } from './SpeechResultCard.tsx'

interface SpeechResultPanelProps {
  tool: AiToolDefinition
  state: TextToSpeechState
  run: AiToolRun
  result: SpeechResult
  /** Goes back to where the voice is chosen. */
  onChangeVoice: () => void
}

/** The last file that was made, and all that can be done with it. */
export function SpeechResultPanel({ tool, state, run, result, onChangeVoice }: SpeechResultPanelProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  const isIdle = action === undefined
  return (
    <Column gap={16}>
      <SpeechResultCard state={state} result={result} chargedCredits={run.chargedCredits} />
      <SpeechActions state={state} result={result} onChangeVoice={onChangeVoice} />
      {isIdle && run.handoffs.length > 0 && (
        <Column gap={8}>
          <Text as="h2" type="heading-6" onPage>
            {copyText('ادامه با ابزار دیگر')}
          </Text>
          <Row wrap gap={8}>
            <HandoffChips slug={tool.slug} run={run} text={result.text} />
          </Row>
        </Column>
      )}
      {isIdle && (
        <RunFeedbackPrompt
          key={run.runId}
          runId={run.runId}
          reasons={tool.feedbackReasons}
          question={copyText('این صدا خوب بود؟')}
          onVoted={(_, reason) => {
            if (reason === 'bad_pronunciation') void openMisreadWord(state)
          }}
        />
      )}
    </Column>
  )
}

const refinementIcons = new Map<string, IconDrawing>([
  ['again', RetryIcon],
  ['slower', Rewind],
  ['faster', FastForward],
  ['full', AudioLines],
])

function SpeechActions({
  state,
  result,
  onChangeVoice,
}: Pick<SpeechResultPanelProps, 'state' | 'result' | 'onChangeVoice'>) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { refinements } = config
  // After a preview it is what comes next.
  const offered = result.isPreview
    ? refinements.toSorted((a, b) => Number(b.key === 'full') - Number(a.key === 'full'))
    : refinements.filter(({ key }) => key !== 'full')
  const chip = (key: string, label: string, icon: IconDrawing, onPress: () => unknown, step = key) => (
    <ActionChip
      key={key}
      icon={icon}
      label={label}
      busy={action === step}
      disabled={action !== undefined}
      onPress={onPress}
      data-testid={`chip-${key}`}
    />
  )
  return (
    <Row wrap gap={8} data-testid="speech-actions">
      {offered.map(({ key, label }) =>
        chip(key, label, refinementIcons.get(key) ?? Gauge, () => state.refine(key), `refine:${key}`),
      )}
      {config.voices.length > 1 && chip('voice', copyText('تغییر گوینده'), UserIcon, onChangeVoice)}
      {config.features.has('pronunciation') &&
        chip('pronunciation', copyText('اصلاح تلفظ'), SpellCheck, () =>
          openPronunciationFixes(state, { fromResult: true }),
        )}
    </Row>
  )
}
