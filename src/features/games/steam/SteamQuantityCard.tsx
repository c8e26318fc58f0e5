import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AddIcon, MinusIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SteamOffer } from './steam-game.ts'

interface SteamQuantityCardProps {
  offer: SteamOffer
  quantity: number
  onChange: (quantity: number) => void
}

export function SteamQuantityCard({ offer: { min, max }, quantity, onChange }: SteamQuantityCardProps) {
  const copyText = useCopyText()
  return (
    <GlowCard radius={18} padding={{ start: 14, end: 6, y: 6 }}>
      <Row gap={4}>
        <Text weight={800} style={{ flex: 1 }}>
          {copyText('تعداد')}
        </Text>
        <IconButton
          filled
          icon={MinusIcon}
          size={20}
          label={copyText('کمتر')}
          data-testid="steam-qty-minus"
          onPress={quantity > min ? () => onChange(quantity - 1) : undefined}
        />
        <Text type="heading-4" weight={900} align="center" tabular style={{ minInlineSize: 32 }} aria-live="polite">
          {quantity}
        </Text>
        <IconButton
          filled
          icon={AddIcon}
          size={20}
          label={copyText('بیشتر')}
          data-testid="steam-qty-plus"
          onPress={quantity < max ? () => onChange(quantity + 1) : undefined}
        />
      </Row>
    </GlowCard>
  )
}
