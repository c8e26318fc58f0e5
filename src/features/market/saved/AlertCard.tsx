/*
 * Shows one alert as a card. A press on it opens the product, and the delete button calls back to
 * the parent; the card keeps no state of its own.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { DeleteIcon, PackageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { marketProductLocation } from '../locations.ts'
import { PriceDropIcon } from '../parts/PriceDropIcon.ts'
import type { MarketAlert } from './market-alert.ts'

interface AlertCardProps {
  alert: MarketAlert
  /**
   * The card does not hide itself after this call; it goes when the parent renders a list without
   * the alert.
   */
  onDelete: () => void
}

/**
 * The icon depends on `type` and the second line on `target`, each by itself. With a target, the
 * label is followed by the word for "below" and the amount; without one it stands alone. A type
 * other than "price" gets the package icon.
 */
export function AlertCard({ alert: { id, type, label, product, target }, onDelete }: AlertCardProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <AppCard
      padding={{ y: 10, start: 12, end: 4 }}
      data-testid={`alert-${id}`}
      onPress={() => void navigator.push(marketProductLocation(product.slug))}
    >
      <Row gap={12}>
        <IconBadge icon={type === 'price' ? PriceDropIcon : PackageIcon} size={40} />
        <Column grow gap={2}>
          <Text type="heading-6" lineHeight={1.5} lines={2}>
            {product.title}
          </Text>
          <Row gap={4} wrap>
            <Text type="body-3" color="text-secondary">
              {target ? `${label}، ${copyText('زیر')}` : label}
            </Text>
            {target && <MoneyText money={target} type="body-3" color="text-secondary" />}
          </Row>
        </Column>
        <IconButton icon={DeleteIcon} size={20} color="text-muted" label={copyText('حذف')} onPress={onDelete} />
      </Row>
    </AppCard>
  )
}
