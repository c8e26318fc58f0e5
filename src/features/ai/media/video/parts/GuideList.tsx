import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

const dot = { flex: 'none', inlineSize: 7, blockSize: 7, marginBlockStart: 9, borderRadius: 4 }

export function GuideList({ lines }: { lines: readonly string[] }) {
  return (
    <Column gap={8} padding={{ bottom: 8 }}>
      {lines.map((line) => (
        <Row key={line} gap={8} align="start">
          <span aria-hidden style={{ ...dot, background: 'var(--color-accent)' }} />
          <Text lineHeight={1.7}>{wrapLtrRuns(line)}</Text>
        </Row>
      ))}
    </Column>
  )
}
