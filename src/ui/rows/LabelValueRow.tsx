import type { ReactNode } from 'react'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './LabelValueRow.module.css'

/** One line of a summary: what it is at the start, its value at the end. */
export function LabelValueRow({ label, children }: { label: string; children: ReactNode }) {
  return (
    <Row wrap className={styles.row}>
      <Text color="text-secondary" className={styles.label}>
        {label}
      </Text>
      <div className={styles.value}>{children}</div>
    </Row>
  )
}
