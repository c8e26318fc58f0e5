import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import type { ProductVariant } from './gift-card-product.ts'
import { VariantCard } from './VariantCard.tsx'

interface VariantGridProps {
  variants: readonly ProductVariant[]
  selected: ProductVariant | undefined
  onSelect: (variant: ProductVariant) => void
}

const columns = columnsFrom(
  [
    [640, 6],
    [420, 4],
  ],
  3,
)

export function VariantGrid({ variants, selected, onSelect }: VariantGridProps) {
  // A single card with a free amount leaves nothing to choose.
  if (variants.length === 1 && variants[0]?.faceAmount === null) return null
  return (
    <EqualColumns columns={columns} gap={8}>
      {variants.map((variant) => (
        <VariantCard
          key={variant.id}
          variant={variant}
          selected={variant === selected}
          onPress={variant.inStock ? () => onSelect(variant) : undefined}
        />
      ))}
    </EqualColumns>
  )
}
