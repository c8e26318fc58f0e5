import { AppTextField, type AppTextFieldProps } from '#ui/fields/AppTextField.tsx'
import { directionOfLanguage } from '#ui/text/text-direction.ts'
import { inputDirection } from './input-text.ts'

interface ProseFieldProps extends Omit<AppTextFieldProps, 'keepsDigits' | 'dir' | 'textStyle' | 'mono'> {
  /** The code of the language that the text is in; where that is open, its words decide. */
  language?: string | null
}

/** For what users write and others read: digits stay as typed, and the text runs as its language does. */
export function ProseField({ language, ...field }: ProseFieldProps) {
  const dir = language ? directionOfLanguage(language) : inputDirection(field.value)
  const textStyle = (field.maxLines ?? 1) > 1 ? { lineHeight: 1.8 } : undefined
  return <AppTextField {...field} keepsDigits dir={dir} textStyle={textStyle} />
}
