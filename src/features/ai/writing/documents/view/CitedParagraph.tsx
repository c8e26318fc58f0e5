/*
 * Renders a text followed by a clickable mark for each source it cites, with the source list and
 * the jump taken from the citations context around it.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Text, type TextProps } from '#ui/text/Text.tsx'
import type { CitedText } from '../records/article-content.ts'
import styles from './CitedParagraph.module.css'
import { useCitations } from './citations.ts'

interface CitedParagraphProps extends Pick<TextProps, 'type' | 'color'> {
  children: CitedText
}

/** A text with the marks of the sources that it rests on. They never begin a line without its last word. */
export function CitedParagraph({ children: { text, cites }, type = 'body-1', color }: CitedParagraphProps) {
  const shown = wrapLtrRuns(text.trimEnd())
  // Splits off the last word so that it shares a span with the marks: `ab cd` gives 3, leaving `ab
  // ` outside and `cd` inside. Trimming first lets the pattern reach the end. Without citations
  // the whole text stays outside and no span is made.
  const lastWord = cites.length > 0 ? shown.search(/\S+$/) : shown.length
  return (
    <Text as="p" type={type} color={color} lineHeight={1.9}>
      {shown.slice(0, lastWord)}
      {cites.length > 0 && (
        <span className={styles.end}>
          {shown.slice(lastWord)}
          {cites.map((number, index) => (
            <CitationChip key={index} number={number} />
          ))}
        </span>
      )}
    </Text>
  )
}

function CitationChip({ number }: { number: number }) {
  const copyText = useCopyText()
  const { sources, jumpToSource } = useCitations()
  // A number with no matching source still gets its mark, only without a title in the tooltip.
  const title = sources.find((source) => source.number === number)?.title
  return (
    <button
      type="button"
      className={styles.mark}
      title={[copyText('منبع {n}', { n: number }), title].filter(Boolean).join('، ')}
      onClick={() => jumpToSource(number)}
      data-testid={`cite-${number}`}
    >
      <bdi dir="ltr">[{number}]</bdi>
    </button>
  )
}
