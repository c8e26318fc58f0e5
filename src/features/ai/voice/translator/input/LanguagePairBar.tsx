/*
 * Lets the user pick the source and the target language or swap the two. The choices go straight
 * to `TranslatorState`, and the bar shows whatever pair the state then holds.
 */
import { ArrowLeftRight } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { TranslatorState } from '../translator-state.ts'

/** From which language into which. */
export function LanguagePairBar({ state, disabled }: { state: TranslatorState; disabled: boolean }) {
  const copyText = useCopyText()
  const { config, sourceLanguage, targetLanguage } = useNotifierState(state)
  // Spare width is shared three to two: with 5rem left over, the source field grows from 9.5rem to
  // 12.5rem and the target from 7.25rem to 9.25rem. Where the bases do not fit side by side, the
  // row wraps.
  return (
    <Row wrap style={{ rowGap: 12 }}>
      <div style={{ flex: '3 1 9.5rem', minInlineSize: 0 }}>
        <OptionSelect
          label={copyText('از')}
          options={config.sourceLanguages}
          selected={sourceLanguage}
          onSelect={(key) => state.setSourceLanguage(key)}
          disabled={disabled}
          data-testid="translator-source"
        />
      </div>
      <IconButton
        icon={ArrowLeftRight}
        size={20}
        color="readable-accent"
        label={copyText('جابه‌جایی زبان‌ها')}
        onPress={disabled ? undefined : () => state.swapLanguages()}
        data-testid="translator-swap"
      />
      <div style={{ flex: '2 1 7.25rem', minInlineSize: 0 }}>
        <OptionSelect
          label={copyText('به')}
          options={config.targetLanguages}
          selected={targetLanguage}
          onSelect={(key) => state.setTargetLanguage(key)}
          disabled={disabled}
          data-testid="translator-target"
        />
      </div>
    </Row>
  )
}
