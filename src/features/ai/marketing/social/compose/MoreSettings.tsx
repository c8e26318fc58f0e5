/*
 * Shows the optional settings of a post, from its audience to the use of trends. Two local helpers
 * draw the repeated text fields and selects, and tie each to the form member that it is named
 * after. The config decides what appears: a feature switched off hides its fields, and an empty
 * list of options hides its select. Changes go to the shared form, from which `buildRequest` later
 * takes what applies.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import type { SocialForm } from './social-form.ts'

interface MoreSettingsProps {
  state: SocialContentScreenState
  disabled: boolean
}

/**
 * These two unions keep the computed keys below to members that hold text or an option key; a
 * misspelt member is caught where a helper is called.
 */
type TextMember = 'audience' | 'customCta' | 'customHashtags' | 'keywords' | 'instruction'
type ChoiceMember = 'language' | 'ctaStyle' | 'hashtagStrategy'

/** What most posts do without. */
export function MoreSettings({ state, disabled }: MoreSettingsProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  const { features } = config
  // Takes just the members that change, so a field need not know the rest of the form.
  const set = (change: Partial<SocialForm>) => state.fill(change)

  // Called as a plain function, not rendered as a component. A component defined in here would be
  // a new type on each render, so React would mount the field anew and typing would lose its
  // focus.
  const text = (member: TextMember, label: string, hint?: string, lines = { minLines: 1, maxLines: 3 }) => (
    <ProseField
      {...lines}
      label={copyText(label)}
      hint={hint && copyText(hint)}
      value={form[member]}
      onChange={(value) => set({ [member]: value })}
      data-testid={`social-${member}`}
    />
  )
  // Gives false for an empty list, which React renders as nothing.
  const choice = (member: ChoiceMember, label: string, options: readonly ToolOption[]) =>
    options.length > 0 && (
      <OptionSelect
        label={copyText(label)}
        options={options}
        selected={form[member]}
        onSelect={(key) => set({ [member]: key })}
        disabled={disabled}
        data-testid={`social-${member}`}
      />
    )

  // The fields for a custom CTA and custom hashtags show only while 'custom' is chosen. Choosing
  // something else does not clear their text; `buildRequest` just leaves it out. The typed
  // duration needs a reel and an upper limit above 0, and its hint names the same bounds that
  // `formProblem` checks.
  return (
    <Column gap={16} padding={{ top: 12 }}>
      {text('audience', 'مخاطب (اختیاری)', 'مثلاً: گیمرهای نوجوان')}
      {choice('language', 'زبان', config.languages)}
      {features.cta && (
        <>
          {choice('ctaStyle', 'نوع CTA', config.ctaTypes)}
          {form.ctaStyle === 'custom' && text('customCta', 'CTA دلخواه')}
        </>
      )}
      {features.hashtags && (
        <>
          {choice('hashtagStrategy', 'هشتگ‌ها', config.hashtagStrategies)}
          {form.hashtagStrategy === 'custom' && text('customHashtags', 'هشتگ‌های شما', 'با فاصله جدا کنید')}
        </>
      )}
      {features.keywords && text('keywords', 'کلمه‌های کلیدی (اختیاری)', 'با ویرگول جدا کنید')}
      {config.isReel && config.durationMax > 0 && (
        <AppTextField
          label={copyText('مدت دلخواه (ثانیه)')}
          hint={copyText('بین {a} تا {b}', { a: config.durationMin, b: config.durationMax })}
          value={form.customDuration}
          onChange={(customDuration) => set({ customDuration })}
          inputMode="numeric"
          data-testid="social-custom-duration"
        />
      )}
      {text('instruction', 'توضیح بیشتر (اختیاری)', 'مثلاً: به ارسال فوری اشاره کن', { minLines: 2, maxLines: 3 })}
      {features.trendResearch && (
        <SwitchLine
          title={copyText('بررسی ترندهای تازه')}
          subtitle={copyText('با جست‌وجوی منابع تازه؛ اعتبار بیشتری مصرف می‌کند')}
          checked={form.usesTrends}
          disabled={disabled}
          onChange={(usesTrends) => set({ usesTrends })}
          data-testid="social-trends"
        />
      )}
    </Column>
  )
}
