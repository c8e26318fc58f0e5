/*
 * Shows the article writer's settings and writes each change straight into the form of the screen
 * state, which keeps the only copy. Three small helpers build the chips, drop-downs and text
 * fields, and in each the field's name is at once the key read from the form and the key filled.
 * The choices on offer come from the config.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { WriterViewProps } from '../research-writer-screen-state.ts'
import { ChoiceField } from './ChoiceField.tsx'
import { includesFaq, type StartForm } from './start-form.ts'

/** What kind of article is wanted, for whom, and what it is to be found by. */
export function ArticleSettings({ config, state }: WriterViewProps) {
  const copyText = useCopyText()
  const { form } = useNotifierState(state)
  // An action is set while a run is under way; chips, drop-downs and the switch are locked for
  // that time.
  const isBusy = useNotifierState(state.actions).action !== undefined
  const chips = (name: 'articleType' | 'length', title: string, options: readonly ToolOption[]) => (
    <TitledChoice
      name={`choice-${name}`}
      title={title}
      options={options}
      selected={form[name]}
      onChange={(key) => state.fill({ [name]: key })}
      disabled={isBusy}
    />
  )
  // A list without options needs no check here, because ChoiceField then renders nothing.
  const select = (name: 'purpose' | 'style' | 'research', label: string, options: readonly ToolOption[]) => (
    <ChoiceField
      label={label}
      options={options}
      selected={form[name]}
      onSelect={(key) => state.fill({ [name]: key })}
      disabled={isBusy}
      data-testid={`writing-${name}`}
    />
  )
  // These fields are not locked during a run. Typing on does not alter what is being sent, since
  // the screen state takes hold of the form before it starts the run and each fill makes a new
  // form object.
  const text = (
    name: keyof Pick<StartForm, 'audience' | 'primaryKeyword' | 'secondaryKeywords'>,
    label: string,
    { hint, maxLength }: { hint?: string; maxLength?: number },
  ) => (
    <ProseField
      label={label}
      hint={hint}
      value={form[name]}
      onChange={(value) => state.fill({ [name]: value })}
      maxLength={maxLength}
      data-testid={`writing-${name}`}
    />
  )
  // The web sources drop-down needs at least two levels, because a single one leaves nothing to
  // choose. The keyword limit appears here only as a hint; the field itself gets no maximum
  // length.
  return (
    <Column gap={16}>
      {chips('articleType', copyText('نوع مقاله'), config.articleTypes)}
      {chips('length', copyText('طول'), config.lengths)}
      {select('purpose', copyText('هدف'), config.purposes)}
      {select('style', copyText('سبک نگارش'), config.styles)}
      {config.researchLevels.length >= 2 && select('research', copyText('منابع وب'), config.researchLevels)}
      {text('audience', copyText('مخاطب (اختیاری)'), {
        hint: copyText('مثلاً: صاحبان فروشگاه‌های اینترنتی'),
        maxLength: 120,
      })}
      {text('primaryKeyword', copyText('کلمهٔ کلیدی اصلی (اختیاری)'), { maxLength: 80 })}
      {text('secondaryKeywords', copyText('کلمه‌های کلیدی فرعی (اختیاری)'), {
        hint: copyText('با ویرگول جدا کنید؛ تا {n} کلمه', { n: config.maxKeywords }),
      })}
      <SwitchLine
        title={copyText('پرسش‌های متداول (FAQ)')}
        checked={includesFaq(form)}
        disabled={isBusy}
        onChange={(faq) => state.fill({ faq })}
        data-testid="writing-faq"
      />
    </Column>
  )
}
