import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CommunicationConfig } from '../letters/communication-config.ts'
import type { PreferenceKey, WritingPreferences } from './writing-preferences.ts'
import { textLanguages, WritingPreferencesState } from './writing-preferences-state.ts'

interface WritingPreferencesFormProps {
  stored: WritingPreferences
  config: CommunicationConfig
}

export function WritingPreferencesForm({ stored, config }: WritingPreferencesFormProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [values, state] = useNotifier(() => new WritingPreferencesState(container, stored, config))

  const choice = (
    member: 'defaultLanguage' | 'defaultTone' | 'defaultLength',
    title: string,
    options: readonly ToolOption[],
    name: string,
  ) => (
    <TitledChoice
      name={name}
      title={title}
      noneLabel={copyText('بدون پیش‌فرض')}
      options={options}
      selected={values[member]}
      onChange={(key) => state.choose({ [member]: key ?? null })}
    />
  )

  const field = (key: PreferenceKey, language: string, label: string, maxLines: number, maxLength: number) => (
    <ProseField
      label={label}
      value={values.texts[key][language] ?? ''}
      onChange={(text) => state.setText(key, language, text)}
      language={language}
      maxLines={maxLines}
      maxLength={maxLength}
      data-testid={`pref-${key}-${language}`}
    />
  )

  return (
    <Column gap={20}>
      <Text color="text-secondary" onPage>
        {copyText('امضا و ترجیح‌های شما در ایمیل‌ها و نامه‌ها به کار می‌رود؛ در سایت، اپلیکیشن و ربات یکی است.')}
      </Text>
      {config.languages.length > 1 &&
        choice('defaultLanguage', copyText('زبان پیش‌فرض'), config.languages, 'pref-language')}
      {choice('defaultTone', copyText('لحن پیش‌فرض'), config.tones, 'pref-tone')}
      {choice('defaultLength', copyText('طول پیش‌فرض'), config.lengths, 'pref-length')}
      {textLanguages(config).map(({ key, label }) => (
        <AppCard key={key} padding={16} data-testid={`pref-card-${key}`}>
          <Column gap={16}>
            <Text as="h2" type="heading-6">
              {copyText('متن‌های {x}', { x: label })}
            </Text>
            {field('signature', key, copyText('امضا'), 4, 400)}
            {config.features.has('business_profile') &&
              field('business_signature', key, copyText('امضای کسب‌وکار'), 4, 400)}
            {field('preferred_greeting', key, copyText('شروع دلخواه'), 1, 120)}
            {field('preferred_closing', key, copyText('پایان دلخواه'), 1, 120)}
          </Column>
        </AppCard>
      ))}
      <AppButton
        label={copyText('ذخیره')}
        icon={CheckIcon}
        loading={values.saving}
        onPress={() => void state.save()}
        data-testid="pref-save"
      />
    </Column>
  )
}
