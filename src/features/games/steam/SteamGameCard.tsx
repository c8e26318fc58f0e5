/*
 * Draws a Steam game as a card with its picture, name, badges and starting price. A press opens
 * the game's location, with isGift passed along so that the choice of a gift isn't lost on the
 * way.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { IconPill } from '../IconPill.tsx'
import { steamGameLocation } from '../locations.ts'
import { RoundedPicture } from '../RoundedPicture.tsx'
import { TomanPriceText } from '../TomanPriceText.tsx'
import type { SteamGameSummary } from './steam-home.ts'

/** Cards of one width are equally high, whatever their texts. */
export function SteamGameCard({ game, isGift }: { game: SteamGameSummary; isGift: boolean }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The badges' texts serve as React keys below, so they must differ within one game.
  const { slug, name, image, from, badges } = game
  // The heights are fixed to keep cards level: 2.8em is two lines of 1.4 each, reserved for a
  // one-line name as well. The row of badges keeps its height when empty, and badges that wrap
  // beyond it are clipped.
  return (
    <GlowCard
      data-testid={`steam-game-${slug}`}
      padding={8}
      onPress={opening(navigator, steamGameLocation(slug, isGift))}
    >
      <RoundedPicture url={image} ratio={460 / 215} radius={12} />
      <Column gap={6} padding={{ x: 4, top: 8, bottom: 4 }}>
        <Text type="heading-6" weight={800} lineHeight={1.4} lines={2} style={{ blockSize: '2.8em' }}>
          {name}
        </Text>
        <Row gap={4} wrap style={{ blockSize: 'max(22px, 1.375rem)', overflow: 'clip' }}>
          {badges.map((badge) => (
            <IconPill key={badge} label={badge} />
          ))}
        </Row>
        <TomanPriceText amount={from} prefix={copyText('از')} type="heading-6" weight={800} color="readable-accent" />
      </Column>
    </GlowCard>
  )
}
