/*
 * Draws an optional error, an optional price and a buy button from props alone. The order's state
 * comes from outside: `busy` turns into the button's loading look, and `error` goes through
 * `copyText` into an alert above the row.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import type { OrderPlacementValues } from '#features/orders/order-placement.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { BagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TomanPriceText } from './TomanPriceText.tsx'

interface GameBuyBarProps {
  /** In tomans. */
  price: string | null
  /**
   * Belongs to the price: while `price` is null it isn't drawn either.
   */
  caption?: string
  label: string
  onPress: () => void
  state: OrderPlacementValues
}

/** The footer of a page that sells one thing. On the narrowest phones the button goes below the price. */
export function GameBuyBar({ price, caption, label, onPress, state: { busy, error } }: GameBuyBarProps) {
  const copyText = useCopyText()
  // The button asks for 11rem and the price for at least 112 pixels. At 16 pixels per rem that
  // makes 112 + 12 + 176 = 300, and a narrower row wraps.
  return (
    <Column gap={8}>
      {error !== null && (
        <Text role="alert" color="danger" weight={600} data-testid="game-buy-error">
          {copyText(error)}
        </Text>
      )}
      <Row gap={12} wrap>
        {price !== null && (
          <Column style={{ flex: 'none', minInlineSize: 112, maxInlineSize: '45%' }}>
            {caption && (
              <Text type="body-3" lines={1} data-testid="game-buy-caption">
                {caption}
              </Text>
            )}
            <TomanPriceText amount={price} type="heading-4" weight={900} />
          </Column>
        )}
        <Column style={{ flex: '1 1 11rem', minInlineSize: 0 }}>
          <PrimaryButton data-testid="game-buy" icon={BagIcon} label={label} onPress={onPress} loading={busy} />
        </Column>
      </Row>
    </Column>
  )
}
