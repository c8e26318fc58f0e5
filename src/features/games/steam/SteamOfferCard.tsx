import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TomanPriceText } from '../TomanPriceText.tsx'
import type { SteamOffer } from './steam-game.ts'

interface SteamOfferCardProps {
  offer: SteamOffer
  gameName: string
  selected: boolean
  onPress: () => void
}

export function SteamOfferCard({ offer, gameName, selected, onPress }: SteamOfferCardProps) {
  const { id, name, regionFlag, regionName, regionLabel, regionText, price } = offer
  const region = regionName ?? regionLabel
  return (
    <GlowCard
      data-testid={`steam-offer-${id}`}
      radius={18}
      padding={14}
      glow={selected ? 1 : 0}
      selected={selected}
      onPress={onPress}
    >
      <Row gap={12}>
        <Text aria-hidden lineHeight={1} style={{ fontSize: 26 }}>
          {regionFlag ?? '🌐'}
        </Text>
        <Column grow>
          <Text type="heading-6" weight={800}>
            {region}
          </Text>
          {name !== '' && name !== gameName && (
            <Text type="body-3" color="text" lines={2}>
              {name}
            </Text>
          )}
          {regionText && (
            <Text type="body-3" lineHeight={1.5}>
              {regionText}
            </Text>
          )}
        </Column>
        <div style={{ flex: 'none', maxInlineSize: '45%' }}>
          <TomanPriceText amount={price} weight={800} color="readable-accent" />
        </div>
      </Row>
    </GlowCard>
  )
}
