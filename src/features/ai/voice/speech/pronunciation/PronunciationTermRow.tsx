/*
 * Draws a written word, an icon and its reading as one line, with an optional note below and the
 * caller's button at the end. TermReading is that line alone, for places that need neither note
 * nor button.
 */
import type { ReactNode } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { ContinueIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

interface PronunciationTermRowProps {
  term: string
  /** How it is read. */
  replacement: string
  /**
   * Takes no space when there is none, as the text for it is then not drawn.
   */
  note?: string
  /** The row's button. */
  action: ReactNode
  'data-testid'?: string
}

/** A word, and how it is read. */
export function PronunciationTermRow({ term, replacement, note, action, ...row }: PronunciationTermRowProps) {
  // The remaining props, here the test id, go to the outer row, so the id covers the word, the
  // note and the button together.
  return (
    <Row flush="end" gap={8} {...row}>
      <Column grow gap={2}>
        <TermReading term={term} replacement={replacement} />
        {note && (
          <Text type="body-3" color="text-muted">
            {note}
          </Text>
        )}
      </Column>
      {action}
    </Row>
  )
}

/**
 * Word and reading go through wrapLtrRuns separately, so neither is joined with the other across
 * the icon. The icon's margin is a logical one and holds in both writing directions.
 */
export const TermReading = ({ term, replacement }: Pick<PronunciationTermRowProps, 'term' | 'replacement'>) => (
  <Text lineHeight={1.7}>
    {wrapLtrRuns(term)}
    <span style={{ display: 'inline-flex', marginInline: 6, verticalAlign: 'middle' }}>
      <Icon icon={ContinueIcon} size={14} color="text-muted" />
    </span>
    <Text inline color="readable-accent">
      {wrapLtrRuns(replacement)}
    </Text>
  </Text>
)
