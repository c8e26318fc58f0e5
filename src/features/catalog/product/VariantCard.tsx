import { useContext } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { CheckIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { BonesContext } from '#ui/text/BonesContext.ts'
import { Text } from '#ui/text/Text.tsx'
import type { ProductVariant } from './gift-card-product.ts'
import styles from './VariantCard.module.css'

interface VariantCardProps {
  variant: ProductVariant
  selected: boolean
  /** Without it the card is dimmed. */
  onPress: (() => void) | undefined
}

export function VariantCard({ variant, selected, onPress }: VariantCardProps) {
  const copyText = useCopyText()
  const isLoading = useContext(BonesContext)
  const { label, inStock, indicativePrice } = variant
  return (
    <div className={styles.frame} data-disabled={!onPress}>
      <GlowCard
        data-testid={`variant-${variant.id}`}
        radius={16}
        padding={{ x: 6, y: 12 }}
        glow={selected ? 1 : 0}
        selected={selected}
        onPress={onPress}
      >
        <Column align="center" justify="center" style={{ minBlockSize: 50 }}>
          <Text type="heading-6" weight={selected ? 800 : 700} align="center" lines={2}>
            {label}
          </Text>
          {inStock ? (
            indicativePrice && (
              <MoneyText money={indicativePrice} type="label-3" weight={500} color="text-secondary" align="center" />
            )
          ) : (
            <Text type="label-3" color="danger">
              {copyText('ناموجود')}
            </Text>
          )}
        </Column>
      </GlowCard>
      {selected && !isLoading && (
        <span aria-hidden className={styles.check}>
          <Icon icon={CheckIcon} size={13} color="on-accent" />
        </span>
      )}
    </div>
  )
}
