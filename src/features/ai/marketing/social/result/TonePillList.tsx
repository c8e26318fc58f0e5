import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'

/** Short words side by side, each in its own direction. */
export function TonePillList({ texts, tone }: { texts: readonly string[]; tone: string }) {
  return (
    <Row wrap gap={6}>
      {texts.map((text, index) => (
        <bdi key={index}>
          <TonePill label={text} tone={tone} />
        </bdi>
      ))}
    </Row>
  )
}
