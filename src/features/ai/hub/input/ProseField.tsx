import { AppTextField, type AppTextFieldProps } from '#ui/fields/AppTextField.tsx'
import { rewriting } from '#ui/fields/input-formatters.ts'
import { directionOfLanguage } from '#ui/text/text-direction.ts'
import { inputDirection } from './input-text.ts'

interface ProseFieldProps extends Omit<AppTextFieldProps, 'keepsDigits' | 'dir' | 'textStyle' | 'mono'> {
  /** The code of the language that the text is in; where that is open, its words decide. */
  language?: string | null
  /** A title or the like: it has no line breaks, but all of it shows. */
  isTitle?: boolean
}

const titleField = { maxLines: 3, formatters: [rewriting((text) => text.replaceAll(/\r?\n/g, ' '))] }

/** For what users write and others read: digits stay as typed, and the text runs as its language does. */
export function ProseField({ language, isTitle, ...props }: ProseFieldProps) {
  const field = isTitle ? { ...props, ...titleField } : props
  const dir = language ? directionOfLanguage(language) : inputDirection(field.value)
  const textStyle = (field.maxLines ?? 1) > 1 ? { lineHeight: 1.8 } : undefined
  return <AppTextField {...field} keepsDigits dir={dir} textStyle={textStyle} />
}
