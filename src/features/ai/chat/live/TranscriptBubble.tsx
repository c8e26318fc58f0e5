/*
 * Renders one transcript item as a card, muted while its text still grows, with the direction
 * taken from the text itself.
 */
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { detectTextDirectionByMajority } from '#ui/text/text-direction.ts'
import type { TranscriptItem } from './call-transcript.ts'

/** What one side said; each has a side of its own. */
export function TranscriptBubble({ item: { role, text, partial } }: { item: TranscriptItem }) {
  // Decides side and glow: the user's words sit at the end with a glow of 0.35, the assistant's at
  // the start with none.
  const isUser = role === 'user'
  return (
    <div
      style={{ alignSelf: isUser ? 'flex-end' : 'flex-start', maxInlineSize: 'min(420px, 88%)', marginBlockStart: 8 }}
    >
      <GlowCard radius={18} padding={{ x: 14, y: 8 }} glow={isUser ? 0.35 : 0}>
        <Text lineHeight={1.6} color={partial ? 'text-muted' : 'text'} dir={detectTextDirectionByMajority(text)}>
          {text}
        </Text>
      </GlowCard>
    </div>
  )
}
