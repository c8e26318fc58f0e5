import type { ReactNode } from 'react'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { PartTitle } from './PartTitle.tsx'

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
      <PartTitle {...title} />
      <AppCard padding={16}>{children}</AppCard>
    </section>
  )
}
