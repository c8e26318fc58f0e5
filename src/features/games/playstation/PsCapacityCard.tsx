/*
 * Draws one capacity of an account as a pressable card: label, optional badge, price, feature
 * lines and, at the foot, whether it can be had now. The card keeps no state; selection, badge and
 * press handler come from the parent, and the look is worked out from them on each render.
 * Selection outranks the gold look of a premium badge, and availability sets the frame's data
 * attribute, the closing text and its colour.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { CheckIcon, CrownIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TomanPriceText } from '../TomanPriceText.tsx'
import styles from './PsCapacityCard.module.css'
import type { PsCapacityBadge } from './ps-capacity-info.ts'
import { psFeatureIcon } from './ps-feature-icon.ts'
import type { PsCapacityOption } from './ps-game.ts'

interface PsCapacityCardProps {
  option: PsCapacityOption
  /**
   * Undefined for a capacity without a badge; the badge row is then left out and the gold look
   * cannot apply.
   */
  badge: PsCapacityBadge | undefined
  selected: boolean
  /** Without it the capacity cannot be bought now. */
  onPress: (() => void) | undefined
}

export function PsCapacityCard({ option, badge, selected, onPress }: PsCapacityCardProps) {
  const copyText = useCopyText()
  // The label and features are shown as they come with the option, while the availability words
  // below go through copyText.
  const { capacity, label, price, features, available } = option
  // Gold needs both a premium badge and an unselected card. Once such a card is chosen, edge falls
  // back to 'accent' and fill to undefined, so the chosen card looks the same with or without the
  // badge.
  const isGold = badge?.style === 'premium' && !selected
  const availability = copyText(available ? 'موجود' : 'فعلاً ناموجود')
  // React writes a boolean data attribute out as text, so data-unavailable is present as "true" or
  // "false". A style rule has to match the value, not the mere presence of the attribute.
  return (
    <div className={styles.frame} data-unavailable={!available}>
      <GlowCard
        data-testid={`ps-capacity-${capacity}`}
        padding={12}
        glow={selected ? 1 : 0}
        selected={selected}
        edge={isGold ? 'var(--ps-gold-edge)' : 'accent'}
        fill={isGold ? 'var(--ps-gold-fill)' : undefined}
        onPress={onPress}
      >
        <Column gap={8} style={{ blockSize: '100%' }}>
          <Row gap={8} style={{ minBlockSize: 24 }}>
            <Text type="heading-6" weight={800} style={{ flex: 1 }}>
              {label}
            </Text>
            {selected && (
              <span aria-hidden className={styles.check}>
                <Icon icon={CheckIcon} size={15} color="on-accent" />
              </span>
            )}
          </Row>
          {badge && <Badge {...badge} />}
          <TomanPriceText amount={price} type="heading-5" weight={900} />
          <Column gap={4}>
            {features.map(({ icon, text }, index) => (
              <Row key={index} gap={6} align="start">
                <span style={{ paddingBlockStart: 2 }}>
                  <Icon icon={psFeatureIcon(icon)} size={15} color="readable-accent" />
                </span>
                <Text type="body-3" lineHeight={1.5} style={{ flex: 1 }}>
                  {text}
                </Text>
              </Row>
            ))}
          </Column>
          <Text type="label-3" color={available ? 'text-secondary' : 'text-muted'} style={{ marginBlockStart: 'auto' }}>
            {availability}
          </Text>
        </Column>
      </GlowCard>
    </div>
  )
}

function Badge({ style, text }: PsCapacityBadge) {
  // The crown and the extra class go together; a badge of another style keeps the base class and
  // shows its text alone.
  const isPremium = style === 'premium'
  return (
    <span className={`${styles.badge} ${isPremium ? styles.premium : ''}`}>
      {isPremium && <Icon icon={CrownIcon} size={12} />}
      <Text type="label-3" weight={700} color="inherit">
        {text}
      </Text>
    </span>
  )
}
