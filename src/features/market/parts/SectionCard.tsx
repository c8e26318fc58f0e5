import type { ReactNode } from 'react'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'

interface SectionCardProps {
  title: string
  /** Shown only together with its action. */
  actionLabel?: string
  onAction?: () => void
  children: ReactNode
}

/** A card under its title. */
export function SectionCard({ children, ...title }: SectionCardProps) {
  return (
    <section>
      <SectionTitle {...title} padding={{ top: 20, bottom: 8 }} />
      <AppCard padding={16}>{children}</AppCard>
    </section>
  )
}
