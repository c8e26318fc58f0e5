import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { Icon, LayersIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { Text } from '#ui/text/Text.tsx'

/** Which models credits of every kind are good for. */
export const AllModelsNote = ({ note }: { note: string }) => (
  <Row
    gap={8}
    align="start"
    padding={12}
    style={{ background: 'var(--color-accent-soft)', borderRadius: 'var(--radius-md)' }}
  >
    <Icon icon={LayersIcon} size={20} color="readable-accent" />
    <Text type="body-3" color="text">
      {note}
    </Text>
  </Row>
)

/** On a plan that opens every model. */
export function AllModelsBadge() {
  const copyText = useCopyText()
  return (
    <Row gap={4}>
      <Icon icon={LayersIcon} size={16} color={toneColors('success').foreground} />
      <TonePill label={copyText('همهٔ مدل‌ها')} tone="success" />
    </Row>
  )
}
