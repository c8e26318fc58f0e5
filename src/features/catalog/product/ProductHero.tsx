import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { isDarkProvider } from '#core/theme/is-dark.ts'
import { BoltIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { ToneChip, TonePill } from '#ui/rows/ToneChip.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { DeliveryFactsStrip } from './DeliveryFactsStrip.tsx'
import type { GiftCardProduct } from './gift-card-product.ts'
import { ProductPicture } from './ProductPicture.tsx'

/** What the product is, at first sight. */
export function ProductHero({ product }: { product: GiftCardProduct }) {
  const isWide = useIsWide()
  const isDark = useWatch(isDarkProvider)
  const { imageUrl, transparentImageUrl } = product.summary
  const url = isDark ? (transparentImageUrl ?? imageUrl) : imageUrl
  const picture = <ProductPicture url={url} size={isWide ? 220 : 150} />
  return (
    <Column gap={12}>
      <GlowCard glow={0.8} radius={24} data-testid="product-hero">
        {isWide ? (
          <Row gap={16}>
            <HeroTexts product={product} />
            {picture}
          </Row>
        ) : (
          <Column gap={12}>
            <Row justify="center">{picture}</Row>
            <HeroTexts product={product} />
          </Column>
        )}
      </GlowCard>
      <DeliveryFactsStrip product={product} />
    </Column>
  )
}

function HeroTexts({ product }: { product: GiftCardProduct }) {
  const { name, englishName, tagline } = product.summary
  const subtitle = product.summaryText || tagline
  return (
    <Column gap={8} grow>
      <Column>
        <Text as="h2" type="heading-3" weight={900}>
          {name}
        </Text>
        {englishName && (
          <Text dir="ltr" align="end" color="text-secondary">
            {englishName}
          </Text>
        )}
      </Column>
      <HeroChips product={product} />
      {subtitle && (
        <Text color="text-secondary" lineHeight={1.7}>
          {subtitle}
        </Text>
      )}
    </Column>
  )
}

function HeroChips({ product }: { product: GiftCardProduct }) {
  const copyText = useCopyText()
  const { instant, manualSlaHours, summary } = product
  const badges = summary.badges.filter((badge) => !instant || !badge.includes('آنی'))
  return (
    <Row gap={4} wrap>
      {instant ? (
        <ToneChip tone="success" icon={BoltIcon} label={copyText('تحویل آنی')} />
      ) : (
        manualSlaHours !== null && <ToneChip tone="info" label={copyText('تحویل تا {n} ساعت', { n: manualSlaHours })} />
      )}
      {badges.map((badge, index) => (
        <TonePill key={index} tone="accent" label={badge} />
      ))}
    </Row>
  )
}
