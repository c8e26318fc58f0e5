/*
 * Draws one large card that leads to the PlayStation store page, whatever part of it is pressed.
 * The caller hands in the picture's address, and a null one makes HubPicture show the game icon at
 * the same size of 64. The arrow at the bottom is decoration, hidden from screen readers, since
 * the card itself carries the label and the press.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ContinueIcon, GameIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { PsDeliveryPill } from '../playstation/PsDeliveryPill.tsx'
import { HubPicture } from './HubPicture.tsx'
import styles from './hub.module.css'

/**
 * The labels stay untranslated here because copyText comes from a hook and exists only while
 * rendering. Object.entries keeps the written order, so the pills run c1, c2, c3, full; the key
 * also ends the test id, and 'full' alone gets the gold style.
 */
const capacities = { c1: 'ظرفیت ۱', c2: 'ظرفیت ۲', c3: 'ظرفیت ۳', full: 'ظرفیت کامل' }

/** The way to the PlayStation games. */
export function PlayStationHeroCard({ picture }: { picture: string | null }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Used twice, as the card's label and as its visible heading, so the two cannot differ.
  const title = copyText('خرید اکانت قانونی پلی‌استیشن')
  return (
    <div className={styles.hero}>
      <GlowCard
        data-testid="gaming-ps-hero"
        glow={1}
        edge="var(--ps-blue)"
        fill="var(--ps-blue-fill)"
        label={title}
        onPress={opening(navigator, '/store/playstation')}
      >
        <Column gap={14}>
          <Row gap={12}>
            <Column grow gap={2}>
              <Text as="h2" type="heading-4" weight={900}>
                {title}
              </Text>
              <Text color="text-secondary">{copyText('PS5 و PS4 · ظرفیت ۱، ۲، ۳ و کامل')}</Text>
            </Column>
            <HubPicture url={picture} icon={GameIcon} size={64} />
          </Row>
          <Row gap={8} wrap>
            {Object.entries(capacities).map(([key, label]) => (
              <Text
                key={key}
                type="label-3"
                data-testid={`gaming-ps-hero-${key}`}
                className={`${styles.capacity} ${key === 'full' ? styles.gold : ''}`}
              >
                {copyText(label)}
              </Text>
            ))}
          </Row>
          <Row gap={12} justify="between">
            <PsDeliveryPill text={copyText('تحویل حداکثر تا ۲۴ ساعت')} highlighted />
            <span aria-hidden className={styles.arrow}>
              <Icon icon={ContinueIcon} size={22} color="on-accent" />
            </span>
          </Row>
        </Column>
      </GlowCard>
    </div>
  )
}
