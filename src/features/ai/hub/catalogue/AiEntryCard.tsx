import type { ReactNode } from 'react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import type { AiFeatureEntry } from '../tools/ai-feature-entry.ts'
import { aiFeatureBlurb } from '../tools/known-tools.ts'

interface AiEntryCardProps {
  entry: AiFeatureEntry
  /** As the card shows it, where that isn't the tool's own name. */
  title?: string
  glow?: number
  padding?: number
  children: ReactNode
}

/** A card that opens an AI tool or the chat. */
export function AiEntryCard({ entry, title = entry.title, glow, padding = 12, children }: AiEntryCardProps) {
  const navigator = useNavigator()
  return (
    <GlowCard
      glow={glow}
      radius={22}
      padding={padding}
      label={`${title}، ${aiFeatureBlurb(entry)}`}
      onPress={opening(navigator, entry.route)}
    >
      {children}
    </GlowCard>
  )
}
