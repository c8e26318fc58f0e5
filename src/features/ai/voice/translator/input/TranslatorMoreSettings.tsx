/*
 * Builds the sheet of further translation settings and the entry for translating a file. Opening
 * it hands the live translator state to the sheet, whose content reads that state itself and so
 * follows changes made while it is open. Every control writes a one-field change straight back
 * through `state.setOptions`; nothing is held locally, so the confirming button only closes the
 * sheet. The file part at the bottom depends on the user's access to the tool, and closes the
 * sheet before it leads elsewhere.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { openSignupForTool } from '#features/ai/hub/access/open-signup-for-tool.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { fileLimitsText } from '#features/ai/hub/runs/file-limits.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { AttachIcon, CheckIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { SignInPromptCard } from '#ui/status/SignInPromptCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { BrandSelect } from '../../BrandSelect.tsx'
import { isSensitive, type TranslatorOptions } from '../translator-options.ts'
import type { TranslatorState } from '../translator-state.ts'

/**
 * This runs outside a component, where hooks cannot be called, so the title uses the imported
 * `copyText`; the components below shadow that name with what `useCopyText` returns.
 */
export const openMoreSettings = (tool: AiToolDefinition, state: TranslatorState) =>
  showUserSheet(state.container, {
    title: copyText('تنظیمات بیشتر'),
    build: (close) => <TranslatorMoreSettings tool={tool} state={state} close={close} />,
  })

interface TranslatorMoreSettingsProps {
  tool: AiToolDefinition
  state: TranslatorState
  close: () => void
}

/** All that can be said of a text beside its languages. Each change counts at once. */
function TranslatorMoreSettings({ tool, state, close }: TranslatorMoreSettingsProps) {
  const copyText = useCopyText()
  // `options` is read from the state on each render and not copied, so one control's change shows
  // at once in the others: choosing the context 'custom' relabels the note field below it from an
  // optional hint to the description itself.
  const { config, options, offersBrands } = useNotifierState(state)
  const { features, alternativesMaxChars } = config
  // Takes only the fields that change. Callers name one field each and leave the merging to
  // `setOptions`.
  const set = (change: Partial<TranslatorOptions>) => state.setOptions(change)
  // `member` serves as the option that is read, the option that is written and the end of the test
  // id. With 'domain', choosing the key 'k' calls `set({ domain: 'k' })`. An empty list of choices
  // yields false, which React draws as nothing. It is called as a plain function, so the select
  // sits directly in the column.
  const select = (member: 'context' | 'domain', label: string, choices: readonly ToolOption[]) =>
    choices.length > 0 && (
      <OptionSelect
        label={label}
        options={choices}
        selected={options[member]}
        onSelect={(key) => set({ [member]: key })}
        data-testid={`translator-${member}`}
      />
    )
  // A `contextNoteMaxChars` of 0 means no limit here: `0 || undefined` leaves `maxLength` unset
  // and the counter stays hidden. With 200, both the limit and the counter apply. The sensitive
  // notice is worked out again from the options on each render, so it comes and goes as they
  // change.
  return (
    <Column gap={16}>
      {select('context', copyText('کاربرد متن'), config.contexts)}
      <ProseField
        label={copyText(options.context === 'custom' ? 'کاربرد متن را بنویسید' : 'توضیح برای مترجم (اختیاری)')}
        hint={copyText('مثلاً: پیام به یک مشتری ناراضی')}
        maxLines={4}
        maxLength={config.contextNoteMaxChars || undefined}
        showsCounter={config.contextNoteMaxChars > 0}
        value={options.contextNote}
        onChange={(contextNote) => set({ contextNote })}
        data-testid="translator-context-note"
      />
      {select('domain', copyText('حوزه'), config.domains)}
      {isSensitive(options, config) && (
        <ToneLine icon={WarningIcon} tone="warning" data-testid="translator-sensitive-notice">
          {config.sensitiveNotice}
        </ToneLine>
      )}
      <TitledChoice
        name="quality"
        title={copyText('کیفیت')}
        options={config.qualities}
        selected={options.quality}
        onChange={(quality) => set({ quality })}
      />
      {offersBrands && (
        <BrandSelect
          label={copyText('پروفایل برند')}
          noneLabel={copyText('بدون برند')}
          selected={options.brandProfileId}
          onSelect={(id) => set({ brandProfileId: id })}
          data-testid="translator-brand"
        />
      )}
      {features.has('glossary') && (
        <SwitchLine
          title={copyText('استفاده از واژه‌نامهٔ من')}
          checked={options.usesGlossary}
          onChange={(usesGlossary) => set({ usesGlossary })}
          data-testid="translator-use-glossary"
        />
      )}
      {features.has('alternatives') && (
        <SwitchLine
          title={copyText('پیشنهاد ترجمه‌های دیگر')}
          subtitle={
            alternativesMaxChars > 0 ? copyText('برای متن‌های تا {n} نویسه', { n: alternativesMaxChars }) : undefined
          }
          checked={options.wantsAlternatives}
          onChange={(wantsAlternatives) => set({ wantsAlternatives })}
          data-testid="translator-alternatives"
        />
      )}
      <FileChoice tool={tool} state={state} close={close} />
      <AppButton label={copyText('تأیید')} icon={CheckIcon} onPress={close} data-testid="translator-settings-done" />
    </Column>
  )
}

/** Has a file translated in place of a typed text. */
function FileChoice({ tool, state, close }: TranslatorMoreSettingsProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // All hooks stand above the two early returns below, because React needs them to run in the same
  // order on each render, also when access changes while the sheet is open.
  const access = useToolAccess(tool)
  const { config, sourceFile } = useNotifierState(state)
  // The sheet closes before the signup opens, so the two are not asked to show together.
  const signIn = () => {
    close()
    openSignupForTool(state.container, navigator, tool.slug)
  }
  // Guests are handled before the check for document support. They get the sign-in card even where
  // the tool takes no files, which fits its message, as that also speaks of the glossary, brand
  // profiles and history.
  if (access === 'guest') {
    return (
      <SignInPromptCard
        message={copyText('ترجمهٔ فایل، واژه‌نامه، پروفایل برند و تاریخچه برای کاربران واردشده است.')}
        onSignIn={signIn}
      />
    )
  }
  // Both conditions are needed: the feature must be switched on in the configuration, and the tool
  // must name at least one file type.
  if (!config.features.has('documents') || tool.fileTypes.length === 0) return null
  // The picker's promise is not awaited here; the sheet is already closed by then, so picking
  // carries on through `state.file` alone.
  const pick = () => {
    close()
    void state.file.pick()
  }
  // An existing source file changes only the label, to offer another file; the press takes the
  // same path in both cases.
  return (
    <Column gap={4}>
      <AppButton
        variant="secondary"
        icon={AttachIcon}
        label={copyText(sourceFile ? 'فایل دیگر' : 'ترجمهٔ فایل')}
        onPress={pick}
        data-testid="translator-pick-file"
      />
      <Text type="body-3" color="text-muted">
        {fileLimitsText(state.file.limits, copyText)}
      </Text>
    </Column>
  )
}
