import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { paragraphs } from '#features/ai/hub/result/paragraphs.tsx'
import { stripMarkupForDirection } from '#ui/text/strip-markup-for-direction.ts'
import { Text, type TextProps } from '#ui/text/Text.tsx'
import { detectTextDirectionByMajority, directionOfLanguage } from '#ui/text/text-direction.ts'

interface DirectionalTextProps extends Omit<TextProps, 'children' | 'dir'> {
  text: string
  /** "fa" or "en"; without one of these the text's own letters decide. */
  language?: string
}

/** A text that the AI has written, in the direction of its language. */
export function DirectionalText({ text, language = '', ...look }: DirectionalTextProps) {
  const direction = ['fa', 'en'].includes(language)
    ? directionOfLanguage(language)
    : detectTextDirectionByMajority(stripMarkupForDirection(text))
  return (
    <Text dir={direction} {...look}>
      {paragraphs(direction === 'rtl' ? wrapLtrRuns(text) : text)}
    </Text>
  )
}
