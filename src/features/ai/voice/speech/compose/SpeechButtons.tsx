import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { useGuestRuns } from '#features/ai/hub/access/use-guest-runs.ts'
import { ButtonPair } from '#features/ai/hub/input/ButtonPair.tsx'
import { CreditEstimateChip } from '#features/ai/hub/input/CreditEstimateChip.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { PlayIcon, SoundOnIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { TextToSpeechState } from '../text-to-speech-state.ts'

/** What the file would cost, a taste of it, and the file itself: always at hand, since the form is long. */
export function SpeechButtons({ tool, state }: { tool: AiToolDefinition; state: TextToSpeechState }) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { value: estimate, loading } = useNotifierState(state.price)
  const { action } = useNotifierState(state.actions)
  const { isUsedUp } = useGuestRuns(tool, state.actions)
  const isPossible = action === undefined && !isUsedUp
  return (
    <Column gap={8}>
      <CreditEstimateChip
        estimate={estimate}
        durationMs={estimate?.expectedDurationMs}
        freeText={copyText('رایگان')}
        isOutdated={loading}
        data-testid="speech-estimate"
      />
      <ButtonPair
        main={
          <RunButton
            tool={tool}
            actions={state.actions}
            icon={SoundOnIcon}
            label={tool.submitLabel || copyText('ساخت فایل صوتی')}
            loading={action === 'generate'}
            onPress={() => void state.synthesize('generate')}
            data-testid="speech-generate"
          />
        }
        other={
          config.preview && (
            <AppButton
              variant="secondary"
              icon={PlayIcon}
              label={copyText('پیش‌نمایش')}
              loading={action === 'preview'}
              onPress={isPossible ? () => void state.synthesize('preview') : undefined}
              data-testid="speech-preview"
            />
          )
        }
      />
    </Column>
  )
}
