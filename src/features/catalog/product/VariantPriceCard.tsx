import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, TagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ProductVariant } from './gift-card-product.ts'

interface VariantPriceCardProps {
  variant: ProductVariant | undefined
  note: string
}

/** What a card of fixed value costs. */
export function VariantPriceCard({ variant, note }: VariantPriceCardProps) {
  const copyText = useCopyText()
  if (!variant?.indicativePrice || variant.faceAmount === null) return null
  return (
    <GlowCard glow={1} data-testid="product-price">
      <Row gap={8}>
        <Icon icon={TagIcon} size={22} color="readable-accent" />
        <Text weight={800}>{copyText('قیمت')}</Text>
        <Column grow>
          <MoneyText
            money={variant.indicativePrice}
            type="heading-3"
            weight={900}
            color="readable-accent"
            align="end"
          />
          <Text type="body-3" align="end">
            {variant.label}
          </Text>
        </Column>
      </Row>
      {note.trim() !== '' && (
        <Text type="body-3" color="text-muted" style={{ marginBlockStart: 8 }}>
          {note}
        </Text>
      )}
    </GlowCard>
  )
}
