/*
 * Draws one game of the list as a card that opens the game's page. Two fields of the summary steer
 * it: capacity changes title, badge and the hint beside the price, and soon swaps the price for a
 * release text. Title and badges are worked out by helpers from the same summary, so the parts of
 * a card agree with each other.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { ForwardIcon, GameIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { psGameLocation } from '../locations.ts'
import { TomanPriceText } from '../TomanPriceText.tsx'
import { PsBadge } from './PsBadge.tsx'
import styles from './playstation.module.css'
import type { PsGameSummary } from './ps-game-summary.ts'

/**
 * With capacity set, the name is put into a longer phrase through the {name} placeholder;
 * otherwise the bare name is the title and skips copyText.
 */
const psGameTitle = ({ name, capacity }: PsGameSummary, copyText: CopyText) =>
  capacity ? copyText('اکانت قانونی {name}', { name }) : name

export function PsGameCard({ game }: { game: PsGameSummary }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // A soon of null means the game is on sale now. Any string means it is still to come, and that
  // string takes the place of the price.
  const { slug, sub, image, fromPrice, soon, capacity } = game
  const title = psGameTitle(game, copyText)
  // The auto margin pushes the price row to the foot of the card, so a short title or an absent
  // sub does not move it up. The price carries a "from" prefix, since fromPrice is where the
  // prices start.
  return (
    <GlowCard data-testid={`ps-game-${slug}`} padding={8} onPress={opening(navigator, psGameLocation(slug))}>
      <Column className={styles.card} style={{ blockSize: '100%' }}>
        <div style={{ aspectRatio: 4 / 3 }}>
          <RemoteImage url={image} width="100%" height="100%" radius={14} fallbackIcon={GameIcon} />
        </div>
        <Column grow gap={2} padding={{ x: 6, top: 10, bottom: 4 }}>
          <Text type="heading-5" weight={800} lines={2}>
            {title}
          </Text>
          {sub && (
            <Text type="body-3" color="text-muted" dir="ltr" align="end" lines={1}>
              {sub}
            </Text>
          )}
          <Row gap={6} style={{ marginBlockStart: 'auto', paddingBlockStart: 8 }}>
            <Column grow>
              {soon === null ? (
                <TomanPriceText amount={fromPrice} prefix={copyText('از')} type="heading-5" weight={800} />
              ) : (
                <Text type="heading-6" weight={800} color="warning" lines={1}>
                  {soon}
                </Text>
              )}
            </Column>
            {capacity && (
              <Text type="label-2" weight={700} color="readable-accent">
                {copyText('مشاهده ظرفیت‌ها')}
              </Text>
            )}
            <span className={styles.disc} style={{ inlineSize: 30, blockSize: 30 }}>
              <Icon icon={ForwardIcon} size={16} color="readable-accent" />
            </span>
          </Row>
        </Column>
        {/* On the picture, yet read last: the title comes first. */}
        <PsGameBadges game={game} />
      </Column>
    </GlowCard>
  )
}

/**
 * Takes the whole summary and picks three fields, so the caller need not know which ones matter to
 * the badges.
 */
function PsGameBadges({ game: { platforms, capacity, soon } }: { game: PsGameSummary }) {
  const copyText = useCopyText()
  // One badge per platform, then one for the capacity and one for the release: a game for PS4 and
  // PS5 gets four. The platform is the key and so must not repeat. Here soon is set into a phrase
  // as {date}, while the card's price row shows it bare, so the string has to read well both ways.
  return (
    <div className={styles.badges}>
      {platforms.map((platform) => (
        <PsBadge key={platform} label={platform} color="#4d9ff5" />
      ))}
      <PsBadge label={copyText(capacity ? 'ظرفیت ۱، ۲، ۳ و کامل' : 'ظرفیت کامل')} />
      {soon === null ? (
        <PsBadge label={copyText('موجود')} color="#3ddc97" dot />
      ) : (
        <PsBadge label={copyText('عرضه {date}', { date: soon })} color="#ffc65c" />
      )}
    </div>
  )
}
