/*
 * Draws a card that leads from one product to a companion product, whose page it opens by slug.
 * The text above the name is optional and leaves no gap when it is empty or missing.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { ForwardIcon, GiftIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { productLocation } from '../locations.ts'
import type { ProductCompanion } from './gift-card-product.ts'

/**
 * Expects a companion that exists: the caller checks for it first, since the destructuring here
 * would throw on null.
 */
export function CompanionCard({ companion: { slug, name, text } }: { companion: ProductCompanion }) {
  const navigator = useNavigator()
  return (
    <div style={{ marginBlockStart: 16 }}>
      <GlowCard data-testid="product-companion" onPress={opening(navigator, productLocation(slug))}>
        <Row gap={12}>
          <Icon icon={GiftIcon} size={24} color="readable-accent" />
          <Column grow>
            {text && <Text type="body-3">{text}</Text>}
            <Text weight={800} color="readable-accent">
              {name}
            </Text>
          </Column>
          <Icon icon={ForwardIcon} size={20} color="text-muted" />
        </Row>
      </GlowCard>
    </div>
  )
}
