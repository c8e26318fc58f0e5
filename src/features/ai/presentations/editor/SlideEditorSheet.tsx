/*
 * Edits one slide as a flat form of strings and shows just the fields that the chosen layout
 * needs. Each field writes its text back into the one form under its own name, and switching the
 * layout only changes which names are drawn. Title and notes are there for every layout. Nothing
 * reaches the caller until the save button passes on the whole form, including texts of layouts
 * that are not chosen, so `save` has to go by `layout`.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { type Choice, pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { limitFor, type PresentationConfig } from '../records/presentation-config.ts'
import { isCoverLayout } from '../records/slide.ts'
import { NumbersField } from './NumbersField.tsx'
import type { SlideForm } from './slide-form.ts'

interface SlideEditorSheetProps {
  draft: SlideForm
  /**
   * Number fields add direction marks for every value but 'en', so also when this is undefined.
   */
  language?: string
  config: PresentationConfig
  actions: ToolActions
  save: (edited: SlideForm) => void
}

interface FieldOptions {
  readonly hint?: string
  /** How many show at once at least; more than one lets users write as many as they like. */
  readonly lines?: number
  /**
   * Takes its type from `limitFor`, so a limit name that function does not accept fails the type
   * check. Without one the field gets no maximum length.
   */
  readonly limit?: Parameters<typeof limitFor>[1]
  /**
   * Picks `NumbersField`, which shows marks around signed numbers but hands back text without
   * them, so the form stays free of marks.
   */
  readonly hasNumbers?: boolean
}

/** One slide as texts. What was typed for a layout stays while another is tried. */
export function SlideEditorSheet({ draft, language, config, actions, save }: SlideEditorSheetProps) {
  const copyText = useCopyText()
  const [form, setForm] = useEditorDraft(draft)
  const { layout } = form
  // Copies the form of the current render and replaces one entry: typing in `quote` leaves
  // `bullets` as it was.
  const change = (name: keyof SlideForm) => (text: string) => setForm({ ...form, [name]: text })

  // A plain function that is called, not a component: a component declared in here would be a new
  // type on every render, and its input would lose focus at each keystroke. The height follows
  // from `lines`: 1 stays a single line, 3 shows three and grows to 7, 4 grows to 8. The key is
  // needed because some layouts return their fields as arrays.
  const field = (name: keyof SlideForm, label: string, options: FieldOptions = {}) => {
    const { hint, lines = 1, limit, hasNumbers } = options
    const Field = hasNumbers ? NumbersField : ProseField
    return (
      <Field
        key={name}
        language={language}
        label={copyText(label)}
        hint={hint && copyText(hint)}
        value={form[name]}
        onChange={change(name)}
        minLines={lines}
        maxLines={lines > 1 ? lines + 4 : 1}
        maxLength={limit && limitFor(config, limit)}
        data-testid={`slide-field-${name}`}
      />
    )
  }
  // Limited to the two entries that hold an option's key instead of free text; both write through
  // `change` like the text fields.
  const choice = (name: 'layout' | 'chartType', label: string, options: readonly Choice[]) => (
    <OptionSelect
      label={copyText(label)}
      options={options}
      selected={pickOptionKey(options, form[name])}
      onSelect={change(name)}
      data-testid={`slide-field-${name}`}
    />
  )
  // Stands in when the config lists no layouts, so the select still has an entry: a 'quote' slide
  // gets the single choice 'quote', with the bare key as its label.
  const ownLayout = { key: draft.layout, label: draft.layout }
  // Shared by the fields with one point per line; the spread for `bullets` comes first, so its own
  // 4 lines replace the 3 given here.
  const points = { hint: 'هر نکته در یک خط', lines: 3 }
  return (
    <Column gap={12}>
      {choice('layout', 'چیدمان اسلاید', config.layouts.length > 0 ? config.layouts : [ownLayout])}
      {field('title', 'عنوان', { limit: 'title' })}
      {isCoverLayout(layout) && field('subtitle', 'زیرعنوان', { limit: 'subtitle' })}
      {(layout === 'bullets' || layout === 'closing') && field('bullets', 'نکته‌ها', { ...points, lines: 4 })}
      {layout === 'two_column' && [
        field('firstHeading', 'عنوان ستون اول', { limit: 'column_heading' }),
        field('firstBullets', 'نکته‌های ستون اول', points),
        field('secondHeading', 'عنوان ستون دوم', { limit: 'column_heading' }),
        field('secondBullets', 'نکته‌های ستون دوم', points),
      ]}
      {layout === 'quote' && [
        field('quote', 'جمله', { lines: 2, limit: 'quote' }),
        field('quoteBy', 'گوینده', { limit: 'quote_by' }),
      ]}
      {layout === 'table' && [
        field('tableHeaders', 'سرستون‌ها', { hint: 'با | جدا کنید؛ مثلاً: سال | فروش' }),
        field('tableRows', 'ردیف‌ها', { hint: 'هر ردیف در یک خط، خانه‌ها با | جدا', lines: 4, hasNumbers: true }),
      ]}
      {layout === 'chart' && (
        <>
          {config.chartTypes.length > 0 && choice('chartType', 'نوع نمودار', config.chartTypes)}
          {field('chartLabels', 'برچسب‌ها', { hint: 'با ویرگول جدا کنید؛ مثلاً: 1401، 1402، 1403' })}
          {field('chartSeries', 'سری‌های داده', {
            hint: 'هر سری در یک خط؛ مثلاً: فروش: 10، 20، 30',
            lines: 3,
            hasNumbers: true,
          })}
          {field('chartUnit', 'واحد')}
          {field('chartCaption', 'توضیح نمودار')}
          {field('chartSource', 'منبع عددها')}
        </>
      )}
      {layout === 'timeline' &&
        field('steps', 'مرحله‌ها', { hint: 'هر مرحله در یک خط؛ مثلاً: گام اول: بررسی نیاز', lines: 4 })}
      {field('notes', 'یادداشت سخنران', { lines: 3, limit: 'notes' })}
      <SaveButton
        actions={actions}
        label={copyText('ذخیرهٔ اسلاید')}
        onSave={() => save(form)}
        data-testid="slide-save"
      />
    </Column>
  )
}
