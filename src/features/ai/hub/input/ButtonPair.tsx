import type { ReactNode } from 'react'
import { Row } from '#ui/layout/Row.tsx'

/** Two ways on, beside each other where their labels fit. Either may be missing. */
export const ButtonPair = ({ main, other }: { main: ReactNode; other: ReactNode }) => (
  <Row gap={8} wrap>
    {other && <div style={{ flex: '3 1 8.5rem' }}>{other}</div>}
    {main && <div style={{ flex: '1 1 11rem' }}>{main}</div>}
  </Row>
)
