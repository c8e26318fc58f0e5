/*
 * Draws a step's heading: its number in a disc, the title and room for an action at the end.
 */
import type { ReactNode } from 'react'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './playstation.module.css'

/** The heading of one of the steps that lead to an account. */
export function PsStepHeader({ number, title, action }: { number: string; title: string; action?: ReactNode }) {
  return (
    <Row gap={10} wrap padding={{ top: 20, bottom: 12 }}>
      <span className={styles.disc} style={{ inlineSize: 34, blockSize: 34 }}>
        <Text type="heading-5" weight={900} color="readable-accent">
          {number}
        </Text>
      </span>
      <Text as="h2" type="heading-4" weight={800} style={{ flex: 'auto' }}>
        {title}
      </Text>
      {action}
    </Row>
  )
}
