import { useCopyText } from '#core/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import type { FieldErrors } from './seller-form-state.ts'

interface Introduction {
  readonly tagline: string
  readonly about: string
}

interface IntroductionFieldsProps {
  introduction: Introduction
  errors: FieldErrors
  onChange: (change: Partial<Introduction>) => void
}

/** What a store may say of itself. */
export function IntroductionFields({ introduction, errors, onChange }: IntroductionFieldsProps) {
  const copyText = useCopyText()
  return (
    <>
      <AppTextField
        label={copyText('شعار کوتاه (اختیاری)')}
        value={introduction.tagline}
        onChange={(tagline) => onChange({ tagline })}
        error={errors.get('tagline')}
        maxLength={120}
        keepsDigits
      />
      <AppTextField
        label={copyText('دربارهٔ فروشگاه (اختیاری)')}
        value={introduction.about}
        onChange={(about) => onChange({ about })}
        error={errors.get('about')}
        maxLength={2000}
        keepsDigits
        minLines={3}
        maxLines={8}
      />
    </>
  )
}
