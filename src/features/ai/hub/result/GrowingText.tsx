import { isolateNumbers } from '#ui/text/isolate-numbers.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './GrowingText.module.css'

/**
 * A text that the AI writes while the user reads. In one piece the browser would lay all of it out again for each word,
 * which takes longer than the next word on a long text; so each paragraph is a box of its own.
 */
export function GrowingText({ text }: { text: string }) {
  return (
    <Text as="div" type="body-1" dir="rtl" lineHeight={1.9} className={styles.text} data-selectable>
      {paragraphsOf(text).map((paragraph, index) => (
        <div key={index}>{isolateNumbers(paragraph)}</div>
      ))}
    </Text>
  )
}

/** Each with the line breaks after it. */
const paragraphsOf = (text: string): readonly string[] => text.match(/[^\n]*\n+|[^\n]+$/g) ?? []
