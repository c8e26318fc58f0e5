/*
 * Draws one edition of a game as a pressable card with its name, consoles, features and, where
 * wanted, its price. The parent decides what is selected and whether a price belongs here; the
 * card only reports the press.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, RecordIcon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TomanPriceText } from '../TomanPriceText.tsx'
import type { PsEdition } from './ps-game.ts'

interface PsEditionCardProps {
  edition: PsEdition
  selected: boolean
  /** False where each capacity has a price of its own. */
  showsPrice: boolean
  /**
   * Required, unlike on the capacity card: an edition in the list can always be pressed.
   */
  onPress: () => void
}

export function PsEditionCard({ edition, selected, showsPrice, onPress }: PsEditionCardProps) {
  const copyText = useCopyText()
  const { id, label, platforms, platformLabel, features, price } = edition
  // Two or more platforms give the fixed text naming both PS4 and PS5; with one or none the
  // edition's own platformLabel is used. If that is empty, the line is left out.
  const consoles = platforms.length > 1 ? copyText('شامل هر دو نسخهٔ PS4 و PS5') : platformLabel
  // Selection shows in three places at once: glow, the card's selected state and the icon in
  // front. Features serve as React keys, so they must differ within one edition.
  return (
    <GlowCard
      data-testid={`ps-edition-${id}`}
      radius={18}
      padding={14}
      glow={selected ? 1 : 0}
      selected={selected}
      onPress={onPress}
    >
      <Row gap={10} align="start">
        <Icon icon={selected ? SuccessIcon : RecordIcon} size={22} color="readable-accent" />
        <Column grow gap={4}>
          <Row gap={8}>
            <Text type="heading-6" weight={800} style={{ flex: 1 }}>
              {label}
            </Text>
            {showsPrice && <TomanPriceText amount={price} weight={800} color="readable-accent" />}
          </Row>
          {consoles && (
            <Text type="body-3" color="text-muted">
              {consoles}
            </Text>
          )}
          {features.length > 0 && (
            <Row gap={6} wrap>
              {features.map((feature) => (
                <TonePill key={feature} tone="neutral" label={feature} />
              ))}
            </Row>
          )}
        </Column>
      </Row>
    </GlowCard>
  )
}
