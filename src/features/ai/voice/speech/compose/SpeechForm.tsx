import type { Ref } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { MoreSettingsRow } from '#features/ai/hub/input/MoreSettingsRow.tsx'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { InfoIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { changedCount } from '../speech-output-settings.ts'
import { stylesForVoice } from '../text-to-speech-config.ts'
import type { TextToSpeechState } from '../text-to-speech-state.ts'
import { openMoreSettings } from './SpeechOptionsSheet.tsx'
import { SpeechSpeedControl } from './SpeechSpeedControl.tsx'
import { VoicePicker } from './VoicePicker.tsx'

interface SpeechFormProps {
  tool: AiToolDefinition
  state: TextToSpeechState
  voices: Ref<HTMLDivElement>
}

/** What is to be read, and how. */
export function SpeechForm({ tool, state, voices }: SpeechFormProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { config, text, voiceId, style, outputSettings, fixes } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const isBusy = action !== undefined
  const { preview } = config
  const styles = stylesForVoice(config, voiceId)
  const count = changedCount(outputSettings, config) + (fixes.length > 0 ? 1 : 0)

  return (
    <Column gap={16}>
      {state.usesSourceRunText && (
        <ToneLine icon={InfoIcon} tone="info" data-testid="speech-from-run">
          {copyText('متن نتیجهٔ قبلی شما خوانده می‌شود.')}
        </ToneLine>
      )}
      <TextInputCard
        value={text}
        onChange={(typed) => state.setText(typed)}
        hint={config.placeholder || copyText('متنی را که می‌خواهید خوانده شود اینجا بنویسید…')}
        maxChars={config.maxChars}
        disabled={isBusy}
        onPaste={() => state.endHandOff()}
        onClear={() => state.actions.clearError()}
        data-testid="speech-text"
      />
      {config.voices.length > 0 && (
        <div ref={voices} style={{ scrollMarginBlock: 12 }}>
          <Column gap={8}>
            <Text as="h2" type="heading-6" onPage>
              {copyText('گوینده')}
            </Text>
            <VoicePicker state={state} disabled={isBusy} />
          </Column>
        </div>
      )}
      {styles.length > 1 && (
        <TitledChoice
          title={copyText('سبک خواندن')}
          options={styles}
          selected={style}
          onChange={(key) => state.selectStyle(key)}
          name="style"
          disabled={isBusy}
        />
      )}
      <SpeechSpeedControl state={state} disabled={isBusy} />
      <Column>
        <MoreSettingsRow
          tool={tool}
          actions={state.actions}
          word={copyText('فایل')}
          count={count}
          onOpen={isBusy ? undefined : () => void openMoreSettings(tool, state, navigator)}
          data-testid="speech-settings"
        />
        {preview && preview.maxSeconds > 0 && (
          <Text type="body-3" color="text-muted" onPage data-testid="speech-preview-note">
            {copyText(preview.isFree ? 'پیش‌نمایش رایگان: تا {n} ثانیه از متن' : 'پیش‌نمایش: تا {n} ثانیه از متن', {
              n: preview.maxSeconds,
            })}
          </Text>
        )}
      </Column>
    </Column>
  )
}
