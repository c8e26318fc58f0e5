/*
 * Gathers what a translation needs, from the languages and the text or file to the style and
 * further settings, and starts it. The form holds no values of its own: fields write to
 * `TranslatorState` and are drawn again from what it holds. A running action locks the inputs, so
 * what is being translated cannot change under it.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { MoreSettingsRow } from '#features/ai/hub/input/MoreSettingsRow.tsx'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { LanguagesIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { directionOf } from '../translator-config.ts'
import { changedCount, isSensitive } from '../translator-options.ts'
import { isTranslated, type TranslatorState, usesSourceRun } from '../translator-state.ts'
import { FileCard } from './FileCard.tsx'
import { LanguagePairBar } from './LanguagePairBar.tsx'
import { openMoreSettings } from './TranslatorMoreSettings.tsx'

/** What is to be translated, and how. */
export function TranslatorForm({ tool, state }: { tool: AiToolDefinition; state: TranslatorState }) {
  const copyText = useCopyText()
  // Kept whole as well as taken apart, because `usesSourceRun` and `isTranslated` judge the values
  // together.
  const values = useNotifierState(state)
  const { config, text, sourceFile, sourceLanguage, mode, options, shown } = values
  const { action } = useNotifierState(state.actions)
  // Any action locks the fields, but the button shows its spinner only for `translate`.
  const isBusy = action !== undefined
  const count = changedCount(options, config)

  // A file takes the place of the text field and also hides the note about an earlier result.
  // Typing only fills in the text, while pasting or clearing ends the hand-off from that result.
  // The button steps back to its secondary look once the form is already translated, though never
  // while a file is chosen.
  return (
    <Column gap={16}>
      {!shown && <AboutTool tool={tool} />}
      {!sourceFile && usesSourceRun(values) && (
        <Text type="body-3" color="text-muted" onPage data-testid="translator-from-run">
          {copyText('متن نتیجهٔ قبلی شما ترجمه می‌شود.')}
        </Text>
      )}
      <LanguagePairBar state={state} disabled={isBusy} />
      {sourceFile ? (
        <FileCard file={sourceFile} state={state} disabled={isBusy} />
      ) : (
        <TextInputCard
          value={text}
          onChange={(text) => state.fill({ text })}
          hint={config.placeholder ?? copyText('متن فارسی یا انگلیسی را اینجا بنویسید یا بچسبانید…')}
          maxLines={12}
          maxChars={config.maxChars}
          dir={directionOf(config, sourceLanguage)}
          disabled={isBusy}
          onPaste={() => state.endHandOff()}
          onClear={() => state.endHandOff()}
          data-testid="translator-text"
        />
      )}
      {config.modes.length > 0 && (
        <OptionChipGroup
          name="mode"
          label={copyText('سبک ترجمه')}
          options={config.modes}
          selected={mode}
          onChange={(mode) => state.fill({ mode })}
          disabled={isBusy}
        />
      )}
      <MoreSettingsRow
        tool={tool}
        actions={state.actions}
        word={copyText('ترجمهٔ')}
        count={count}
        onOpen={isBusy ? undefined : () => void openMoreSettings(tool, state)}
        data-testid="translator-settings"
      />
      {isSensitive(options, config) && (
        <ToneLine icon={WarningIcon} tone="warning">
          {config.sensitiveNotice}
        </ToneLine>
      )}
      <RunButton
        tool={tool}
        actions={state.actions}
        variant={!sourceFile && isTranslated(values) ? 'secondary' : 'primary'}
        label={tool.submitLabel || copyText('ترجمه')}
        icon={LanguagesIcon}
        loading={action === 'translate'}
        onPress={() => void state.translate()}
        data-testid="translator-submit"
      />
    </Column>
  )
}
