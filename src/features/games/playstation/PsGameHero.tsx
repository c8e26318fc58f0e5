/*
 * Opens a game's page with picture, title, a line on platforms or subtitle, pills and
 * introduction. The game's capacityMode picks between two versions: one with a purchase title,
 * capacity line and promises, the other with the bare name, the subtitle and a pill for a full
 * account.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { GameIcon, LayersIcon, LockIcon, NetworkIcon, SecurityIcon, SupportIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { IconPill } from '../IconPill.tsx'
import { RoundedPicture } from '../RoundedPicture.tsx'
import { PsFeaturePill } from './PsFeaturePill.tsx'
import type { PsGame } from './ps-game.ts'

/** What the game is, at first sight. */
export function PsGameHero({ game }: { game: PsGame }) {
  const copyText = useCopyText()
  // Both sub and intro are optional in the layout: when empty they leave no blank line. In
  // capacity mode sub is not shown at all.
  const { name, sub, image, intro, platforms, capacityMode } = game
  // The capacity line joins its parts with a middle dot after dropping empty ones. Platforms PS4
  // and PS5 become "PS4 و PS5", then the dot and the capacities; with no platforms the first part
  // is an empty string, and filter(Boolean) keeps the line from starting with a dot.
  return (
    <GlowCard glow={0.8} radius={22} padding={12} data-testid="ps-hero">
      <RoundedPicture url={image} ratio={16 / 9} radius={14} />
      <Column gap={8} padding={{ x: 4, top: 12, bottom: 4 }}>
        <Text as="h2" type="heading-3" weight={900}>
          {capacityMode ? copyText('خرید اکانت قانونی {name} پلی‌استیشن', { name }) : name}
        </Text>
        {capacityMode ? (
          <Text color="text-secondary" data-testid="ps-hero-line">
            {[platforms.join(copyText(' و ')), copyText('ظرفیت ۱، ۲، ۳ و کامل')].filter(Boolean).join(' · ')}
          </Text>
        ) : (
          sub && (
            <Text color="text-secondary" dir="ltr" align="end">
              {sub}
            </Text>
          )
        )}
        <Row gap={6} wrap>
          {platforms.map((platform) => (
            <IconPill key={platform} label={platform} icon={GameIcon} />
          ))}
          {!capacityMode && <IconPill label={copyText('اکانت ظرفیت کامل')} icon={SecurityIcon} />}
        </Row>
        {intro && (
          <Text color="text-secondary" lineHeight={1.7}>
            {intro}
          </Text>
        )}
        {capacityMode && <CapacityPromises editionCount={game.editions.length} />}
      </Column>
    </GlowCard>
  )
}

/**
 * Only the number of editions varies from game to game; the other three promises are fixed texts.
 */
function CapacityPromises({ editionCount }: { editionCount: number }) {
  const copyText = useCopyText()
  // The last pill is worth showing only where there is a choice: one edition gives three pills,
  // two editions give four, with 2 filled in for {n}.
  return (
    <Row gap={8} wrap>
      <PsFeaturePill icon={NetworkIcon} label={copyText('اکانت ریجن آمریکا با بازی خریداری‌شده از فروشگاه رسمی')} />
      <PsFeaturePill icon={LockIcon} label={copyText('بدون نیاز به رمز اکانت شخصی شما')} />
      <PsFeaturePill icon={SupportIcon} label={copyText('پشتیبانی ۲۴ ساعته')} />
      {editionCount > 1 && (
        <PsFeaturePill icon={LayersIcon} label={copyText('{n} نسخه برای انتخاب', { n: editionCount })} />
      )}
    </Row>
  )
}
