/*
 * Opens an editor sheet in which a brand is described, for a new one as well as for one that is
 * stored. The opener turns the profile into a form draft, and the form edits that draft as one
 * value, each field replacing its own member. Saving first checks the name, then hands the whole
 * form back to the opener, which turns it into request fields and passes them to the shared state.
 * Which choices and limits appear depends on the schema that came with the list.
 */
import { useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { BrandProfile, BrandProfileSchema } from '../brand-profiles.ts'
import { type BrandForm, brandFields, brandForm, changedBrandFields } from './brand-form.ts'
import type { BrandProfilesState } from './brand-profiles-state.ts'

/** Has the user describe a new brand, or change what they said of one. */
export function openBrandProfileForm(state: BrandProfilesState, schema: BrandProfileSchema, profile?: BrandProfile) {
  // Has to come before the first save: otherwise a brand sent from an earlier form could be taken
  // for this one, and its record would be overwritten.
  state.startNew()
  // Serves both as the draft and as what the result is compared with. A stored style that is no
  // longer offered is missing on both sides, so it doesn't count as a change.
  const before = brandForm(schema, profile)
  return showEditorSheet<BrandForm>(state, {
    title: copyText(profile ? 'ویرایش پروفایل برند' : 'پروفایل برند تازه'),
    draft: before,
    // A stored brand sends just its differences: if only the industry was emptied, that is {
    // industry: '' }. A new one sends all its fields and no id, which makes the state create it.
    save: (form) => state.save(profile ? changedBrandFields(before, form) : brandFields(form), profile?.id),
    build: (draft, save) => <BrandProfileForm state={state} schema={schema} draft={draft} save={save} />,
  })
}

interface BrandProfileFormProps {
  state: BrandProfilesState
  schema: BrandProfileSchema
  draft: BrandForm
  save: (form: BrandForm) => void
}

/**
 * What remains after the exclusion are the members that hold a plain string, so the text helper
 * can pass form[member] on as it is.
 */
type TextMember = Exclude<keyof BrandForm, 'isDefault' | ChoiceMember>
type ChoiceMember = 'brandVoice' | 'ctaStyle' | 'emojiStyle' | 'hashtagStyle'

function BrandProfileForm({ state, schema, draft, save }: BrandProfileFormProps) {
  const copyText = useCopyText()
  const { saving } = useNotifierState(state)
  const [form, setForm] = useEditorDraft(draft)
  const [isNameMissing, setNameMissing] = useState(false)
  // Builds on the form of this render, so a handler that changes two members must do so in one
  // call; a second call would undo the first.
  const set = (change: Partial<BrandForm>) => setForm({ ...form, ...change })
  const { limits } = schema
  // Undefined when the schema names no such limit; the hint then mentions just the commas.
  const mostWords = limits.get('words')
  const wordHint =
    mostWords === undefined
      ? copyText('با ویرگول جدا کنید')
      : copyText('با ویرگول جدا کنید؛ تا {n} کلمه', { n: mostWords })

  const text = (
    member: TextMember,
    label: string,
    field: { minLines?: number; maxLines?: number; maxLength?: number; hint?: string } = {},
  ) => (
    <ProseField
      {...field}
      label={copyText(label)}
      value={form[member]}
      onChange={(value) => set({ [member]: value })}
      data-testid={`brand-${member}`}
    />
  )
  // With no options in the schema the whole field disappears, rather than showing an empty select.
  const choice = (member: ChoiceMember, label: string, options: readonly ToolOption[]) =>
    options.length > 0 && (
      <OptionSelect
        label={copyText(label)}
        options={options}
        selected={form[member]}
        onSelect={(key) => set({ [member]: key })}
        data-testid={`brand-${member}`}
      />
    )
  // A name of spaces alone counts as missing and keeps the form from being saved. The flag stays
  // set until the next attempt, but the field also checks the current name, so the error goes away
  // with the first visible character.
  const submit = () => {
    const isMissing = form.name.trim() === ''
    setNameMissing(isMissing)
    if (!isMissing) save(form)
  }

  return (
    <Column gap={16}>
      <ProseField
        label={copyText('نام برند')}
        value={form.name}
        onChange={(name) => set({ name })}
        maxLength={limits.get('name')}
        error={isNameMissing && form.name.trim() === '' ? copyText('نام برند را بنویسید.') : undefined}
        data-testid="brand-name"
      />
      {choice('brandVoice', 'صدای برند', schema.voices)}
      {text('description', 'دربارهٔ برند (اختیاری)', { minLines: 2, maxLines: 5, maxLength: limits.get('description') })}
      {text('industry', 'حوزهٔ کار (اختیاری)')}
      {text('targetAudience', 'مخاطب (اختیاری)')}
      {text('preferredWords', 'کلمه‌های دلخواه (اختیاری)', { maxLines: 4, hint: wordHint })}
      {text('forbiddenWords', 'کلمه‌های ممنوع (اختیاری)', { maxLines: 4, hint: wordHint })}
      {choice('ctaStyle', 'سبک CTA', schema.ctaStyles)}
      {choice('emojiStyle', 'ایموجی', schema.emojiStyles)}
      {choice('hashtagStyle', 'هشتگ', schema.hashtagStyles)}
      <AppTextField
        label={copyText('وب‌سایت (اختیاری)')}
        hint="https://…"
        dir="ltr"
        inputMode="url"
        autoCapitalize="none"
        value={form.website}
        onChange={(website) => set({ website })}
        data-testid="brand-website"
      />
      <SwitchLine
        title={copyText('پروفایل پیش‌فرض')}
        subtitle={copyText('وقتی برندی انتخاب نکنید، با این ساخته می‌شود.')}
        checked={form.isDefault}
        onChange={(isDefault) => set({ isDefault })}
        data-testid="brand-is-default"
      />
      <AppButton
        icon={CheckIcon}
        label={copyText('ذخیره')}
        loading={saving}
        onPress={submit}
        data-testid="brand-save"
      />
    </Column>
  )
}
