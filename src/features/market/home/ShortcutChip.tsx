/*
 * Draws a small pressable card with a label and, if there is one, a logo before it. The row has a
 * least height of 22, so chips without the 20 pixel logo don't come out lower than their
 * neighbours.
 */
import { Row } from '#ui/layout/Row.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

interface ShortcutChipProps {
  label: string
  /**
   * Categories pass none and brands may pass null; both give a chip of text alone.
   */
  logo?: string | null
  onPress: () => void
}

/** Leads to a part of the goods. */
export function ShortcutChip({ label, logo, onPress }: ShortcutChipProps) {
  return (
    <GlowCard radius={22} padding={{ x: 14, y: 11 }} label={label} onPress={onPress}>
      <Row gap={8} style={{ minBlockSize: 22 }}>
        {logo && <RemoteImage url={logo} width={20} height={20} radius={0} fallbackSize={16} />}
        <Text type="label-2">{label}</Text>
      </Row>
    </GlowCard>
  )
}
