/*
 * Shows the optional ad settings in a sheet and writes each edit straight into the shared screen
 * state. The panel keeps no draft: it reads the current settings through useNotifierState and
 * hands each change back through state.setSettings, so closing the sheet has nothing left to
 * commit. Two local builders tie a settings member to a choice or to a text field.
 */
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { optionLabel, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import type { AdCopyScreenState } from '../ad-copy-screen-state.ts'

/**
 * The imported copyText serves here because this runs outside a component, where no hook may be
 * called. Inside the panel, the function from useCopyText takes over the same name.
 */
export const openAdSettings = (state: AdCopyScreenState) =>
  showUserSheet(state.container, {
    title: copyText('تنظیمات بیشتر'),
    build: (close) => <AdCopySettingsPanel state={state} close={close} />,
  })

/** What else can be said about an ad. Each change counts at once. */
function AdCopySettingsPanel({ state, close }: { state: AdCopyScreenState; close: () => void }) {
  const copyText = useCopyText()
  const { config, settings } = useNotifierState(state)
  const { lengths, languages, ctaTypes } = config

  // Sends setSettings an object with just the one changed member. The name of the control is
  // separate from the member: ctaStyle goes with 'cta'.
  const choice = (
    member: 'length' | 'language' | 'ctaStyle',
    name: string,
    title: string,
    options: readonly ToolOption[],
    noneLabel: string,
  ) => (
    <TitledChoice
      name={name}
      title={title}
      noneLabel={noneLabel}
      options={options}
      selected={settings[member]}
      onChange={(key) => state.setSettings({ [member]: key })}
    />
  )

  // The order of the props matters: field is spread after maxLines, so it can override the default
  // of 3, but before label, value and onChange, which it can't replace.
  const area = (
    member: 'audience' | 'offer' | 'offerDeadline' | 'mustInclude' | 'mustAvoid',
    label: string,
    testId: string,
    field: { minLines?: number; maxLines?: number; note?: string } = {},
  ) => (
    <ProseField
      maxLines={3}
      {...field}
      label={label}
      value={settings[member]}
      onChange={(text) => state.setSettings({ [member]: text })}
      data-testid={testId}
    />
  )

  const automatic = copyText('خودکار')
  const list = { minLines: 2, maxLines: 4 }
  // The language is asked for only when there are at least two to choose from. 'auto' is taken out
  // of the CTA options and lends its label to the empty choice instead, so it isn't offered twice.
  return (
    <Column gap={16}>
      {choice('length', 'length', copyText('طول'), lengths, automatic)}
      {languages.length > 1 && choice('language', 'language', copyText('زبان'), languages, copyText('پیش‌فرض'))}
      {choice(
        'ctaStyle',
        'cta',
        copyText('دعوت به اقدام'),
        ctaTypes.filter(({ key }) => key !== 'auto'),
        optionLabel(ctaTypes, 'auto', automatic),
      )}
      <Column gap={12}>
        {area('audience', copyText('مخاطب'), 'ad-audience')}
        {area('offer', copyText('پیشنهاد یا تخفیف واقعی (اگر دارید)'), 'ad-offer', {
          note: copyText('دقیقاً همان که هست؛ چیزی اضافه نمی‌شود'),
        })}
        {area('offerDeadline', copyText('مهلت پیشنهاد (اگر دارد)'), 'ad-deadline')}
        {area('mustInclude', copyText('حتماً بگو (هر مورد در یک خط)'), 'ad-include', list)}
        {area('mustAvoid', copyText('هرگز نگو (هر مورد در یک خط)'), 'ad-avoid', list)}
      </Column>
      <AppButton label={copyText('تأیید')} icon={CheckIcon} onPress={close} data-testid="ad-settings-done" />
    </Column>
  )
}
