import { QuantityStepper } from '#ui/fields/QuantityStepper.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import type { SteamOffer } from './steam-game.ts'

interface SteamQuantityCardProps {
  offer: SteamOffer
  quantity: number
  onChange: (quantity: number) => void
}

export function SteamQuantityCard({ offer: { min, max }, quantity, onChange }: SteamQuantityCardProps) {
  return (
    <GlowCard radius={18} padding={{ start: 14, end: 6, y: 6 }}>
      <QuantityStepper data-testid="steam-qty" quantity={quantity} min={min} max={max} onChange={onChange} />
    </GlowCard>
  )
}
