/*
 * Builds an edit form from a map of field kinds: the kind picks the input, and the map's order is
 * the order on screen. Edits gather in a draft held here, which the caller receives through onSave
 * once the title field has text. A save without a title is refused in place: the field gets an
 * error, and a counter passed to the reveal hook goes up.
 */
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { optionLabel, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { useRefusalReveal } from '#ui/effects/use-refusal-reveal.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { wholeNumberFormatter } from '#ui/fields/input-formatters.ts'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { CareerToolConfig } from '../career-tool-config.ts'
import { titleFieldOf } from '../fact-texts.ts'
import { resumeFieldLabel } from '../field-labels.ts'
import { choicesOf, type FieldKinds, type ItemDraft } from './item-form.ts'

interface ResumeItemFormProps {
  section: string
  config: CareerToolConfig
  kinds: FieldKinds
  draft: ItemDraft
  actions: ToolActions
  onSave: (draft: ItemDraft) => void
}

/** The form of one entry, as the server describes it. */
export function ResumeItemForm({ section, config, kinds, draft, actions, onSave }: ResumeItemFormProps) {
  const copyText = useCopyText()
  const [item, setItem] = useEditorDraft(draft)
  const [isTitleMissing, setIsTitleMissing] = useState(false)
  // A count rather than a flag: on a second refusal in a row isTitleMissing is already true, but
  // this goes from 1 to 2, so useRefusalReveal still gets a new value.
  const [refusals, setRefusals] = useState(0)
  const fields = useRefusalReveal(refusals)
  const titleField = titleFieldOf(section)
  const missing = copyText('«{f}» را بنویسید.', { f: resumeFieldLabel(titleField) })

  const change = (field: string, value: string | boolean) => {
    setItem({ ...item, [field]: value })
    if (field === titleField) setIsTitleMissing(false)
  }
  const save = () => {
    // Spaces alone count as missing. A section whose kinds lack the title field skips the check,
    // as the form would show no input in which to correct it.
    const isMissing = kinds.has(titleField) && !String(item[titleField] ?? '').trim()
    if (!isMissing) return onSave(item)
    setIsTitleMissing(true)
    setRefusals(refusals + 1)
  }
  // Hiding the end date leaves its value in the draft: it is back when is_current is switched off,
  // and onSave receives it even while hidden.
  const isShown = (field: string) => field !== 'end' || item.is_current !== true

  return (
    <Column gap={14} ref={fields}>
      {[...kinds].map(
        ([field, kind]) =>
          isShown(field) && (
            <ItemField
              key={field}
              {...{ field, kind }}
              value={item[field] ?? ''}
              options={optionsFor(config, section, field)}
              error={field === titleField && isTitleMissing ? missing : undefined}
              onChange={(value) => change(field, value)}
            />
          ),
      )}
      <SaveButton actions={actions} onSave={save} data-testid="item-save" />
    </Column>
  )
}

interface ItemFieldProps {
  field: string
  kind: string
  value: string | boolean
  /** What the values of a choice are called. */
  options: readonly ToolOption[]
  error?: string
  onChange: (value: string | boolean) => void
}

function ItemField({ field, kind, value, options, error, onChange }: ItemFieldProps) {
  const copyText = useCopyText()
  const label = resumeFieldLabel(field)
  const testId = `field-${field}`
  // The value's type decides here, not the kind: itemDraft gives a "bool" field true or false.
  // Past this line the value is known to be a string, which the inputs below rely on.
  if (typeof value === 'boolean') {
    return <SwitchLine title={label} checked={value} onChange={onChange} data-testid={testId} />
  }
  // "choice:basic,expert" gives the keys basic and expert, whose labels are then looked up in
  // options. Other kinds give undefined and go on to the text inputs.
  const choices = choicesOf(kind)
  if (choices) {
    return (
      <OptionSelect
        label={label}
        options={choices.map((key) => ({ key, label: optionLabel(options, key) }))}
        selected={value}
        onSelect={onChange}
        data-testid={testId}
      />
    )
  }
  const input = { label, value, error, onChange, 'data-testid': testId }
  if (kind === 'date') return <AppTextField {...input} hint={copyText('مثلاً 1401/03')} />
  if (kind === 'url') return <AppTextField {...input} dir="ltr" inputMode="url" />
  if (kind === 'number') return <AppTextField {...input} inputMode="numeric" formatters={[wholeNumberFormatter]} />
  const isLong = kind === 'list' || kind === 'longtext'
  return <ProseField {...input} {...(isLong && { minLines: 2, maxLines: 6 })} />
}

function optionsFor(config: CareerToolConfig, section: string, field: string): readonly ToolOption[] {
  if (field === 'employment_type') return config.employmentTypes
  if (field !== 'level') return []
  // A field called level has two scales, so the section has to be known as well as the field.
  return section === 'languages' ? config.languageLevels : config.skillLevels
}
