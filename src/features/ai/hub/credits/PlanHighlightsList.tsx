import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { CheckIcon, ExpandIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './PlanHighlightsList.module.css'

interface PlanHighlightsListProps {
  highlights: readonly string[]
  /** How many show at first. One more than that is shown as well: a button would take its room. */
  limit?: number
}

/** What a plan offers, line by line. */
export function PlanHighlightsList({ highlights, limit = Number.POSITIVE_INFINITY }: PlanHighlightsListProps) {
  const copyText = useCopyText()
  const [isExpanded, setExpanded] = useState(false)
  if (highlights.length === 0) return null
  const isLong = highlights.length > limit + 1
  return (
    <Column gap={4} align="start">
      {(isLong && !isExpanded ? highlights.slice(0, limit) : highlights).map((line) => (
        <Row key={line} gap={8} align="start">
          <span className={styles.mark}>
            <Icon icon={CheckIcon} size={16} color="readable-accent" />
          </span>
          <Text type="body-3" color="text" lineHeight={1.6}>
            {line}
          </Text>
        </Row>
      ))}
      {isLong && (
        <button
          type="button"
          className={styles.more}
          aria-expanded={isExpanded}
          onClick={() => setExpanded(!isExpanded)}
        >
          <Icon icon={ExpandIcon} size={16} />
          <Text type="label-2" color="inherit">
            {isExpanded ? copyText('بستن') : copyText('همهٔ مزایا ({n})', { n: highlights.length })}
          </Text>
        </button>
      )}
    </Column>
  )
}
