import type { TextProps } from '#ui/text/Text.tsx'
import { StudyRichText } from '../../text/StudyRichText.tsx'

interface CardFaceTextProps extends Omit<TextProps, 'as' | 'children' | 'dir'> {
  text: string
  /** Of this side; the other one may be in another. */
  language: string | null
}

export const CardFaceText = ({ language, ...face }: CardFaceTextProps) => (
  <StudyRichText {...face} dir={language === 'en' ? 'ltr' : undefined} />
)
