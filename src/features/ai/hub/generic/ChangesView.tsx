import { Text } from '#ui/text/Text.tsx'
import type { AiDiffSegment } from '../runs/ai-tool-run.ts'
import styles from './ChangesView.module.css'
import { buildChangeSpans } from './change-spans.ts'

const elements = { unchanged: 'span', removed: 'del', inserted: 'ins' } as const

/** A text with everything that was taken out of it and put into it. */
export function ChangesView({ input, changes }: { input: string; changes: readonly AiDiffSegment[] }) {
  return (
    <Text
      as="div"
      type="body-1"
      dir="rtl"
      lineHeight={2.1}
      className={styles.text}
      data-selectable
      data-testid="changes"
    >
      {buildChangeSpans(input, changes).map(({ text, kind }, index) => {
        const Element = elements[kind]
        return <Element key={index}>{text}</Element>
      })}
    </Text>
  )
}
