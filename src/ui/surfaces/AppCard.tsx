import { GlowCard, type GlowCardProps } from './GlowCard.tsx'

/** The standard card. */
export function AppCard(props: Omit<GlowCardProps, 'glow'>) {
  return <GlowCard {...props} />
}
