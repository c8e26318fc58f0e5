import { useCopyText } from '#core/theme/copy-text.ts'
import { GiftIcon, KeyIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { IconPill } from '../IconPill.tsx'
import { RoundedPicture } from '../RoundedPicture.tsx'
import type { SteamGame } from './steam-game.ts'

/** What the game is, at first sight. */
export function SteamGameHero({ game }: { game: SteamGame }) {
  const copyText = useCopyText()
  const { name, sub, image, intro, keyOffers, giftOffers } = game
  return (
    <GlowCard glow={0.8} radius={22} padding={12} data-testid="steam-hero">
      <RoundedPicture url={image} ratio={460 / 215} radius={14} />
      <Column gap={8} padding={{ x: 4, top: 12, bottom: 4 }}>
        <Text as="h2" type="heading-3" weight={900}>
          {name}
        </Text>
        {sub && (
          <Text color="text-secondary" dir="ltr" align="end">
            {sub}
          </Text>
        )}
        <Row gap={6} wrap>
          {giftOffers.length > 0 && <IconPill label={copyText('گیفت استیم')} icon={GiftIcon} />}
          {keyOffers.length > 0 && <IconPill label={copyText('سی‌دی‌کی')} icon={KeyIcon} />}
        </Row>
        {intro && (
          <Text color="text-secondary" lineHeight={1.7}>
            {intro}
          </Text>
        )}
      </Column>
    </GlowCard>
  )
}
