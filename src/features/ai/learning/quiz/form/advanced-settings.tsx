/*
 * Builds a sheet of dropdowns on top of the generator's shared state. The sheet gets the state
 * itself, not a copy of the values, so it subscribes on its own and redraws while open. Its button
 * merely closes it; there is nothing to collect or hand back.
 */
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import type { QuizGeneratorState } from '../quiz-generator-state.ts'
import type { QuizForm } from './quiz-form.ts'

export const openAdvancedSettings = (state: QuizGeneratorState) =>
  showUserSheet(state.container, {
    title: copyText('تنظیمات بیشتر'),
    build: (close) => <AdvancedSettings state={state} onClose={close} />,
  })

/** What few people set. Each change counts at once. */
function AdvancedSettings({ state, onClose }: { state: QuizGeneratorState; onClose: () => void }) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  // Gives one dropdown, or false when the config has no options for it, which React draws as
  // nothing. The key "none" exists only in the dropdown: an undefined field is shown as "none",
  // and picking "none" writes undefined back. Going from "l1" to "none" thus takes the level out
  // of the request and lowers `advancedCount` by one.
  const select = (
    member: keyof Pick<QuizForm, 'subject' | 'level' | 'language' | 'scoring'>,
    label: string,
    options: readonly ToolOption[],
    none: string,
  ) =>
    options.length > 0 && (
      <OptionSelect
        label={copyText(label)}
        options={[{ key: 'none', label: copyText(none) }, ...options]}
        selected={form[member] ?? 'none'}
        onSelect={(key) => state.fill({ [member]: key === 'none' ? undefined : key })}
        data-testid={member}
      />
    )
  return (
    <Column gap={16}>
      {select('subject', 'درس', config.subjects, 'خودکار')}
      {select('level', 'پایه', config.levels, 'خودکار')}
      {select('language', 'زبان سؤال‌ها', config.languages, 'پیش‌فرض')}
      {select('scoring', 'نمره‌دهی', config.scoringPolicies, 'پیش‌فرض')}
      <AppButton label={copyText('تأیید')} onPress={onClose} data-testid="advanced-done" />
    </Column>
  )
}
