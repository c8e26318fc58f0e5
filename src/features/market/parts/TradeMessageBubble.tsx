import type { ComponentProps } from 'react'
import { colorOf } from '#ui/colors.ts'
import { MessageBubble } from '#ui/messages/MessageBubble.tsx'

const fills = { own: 'accent-soft', other: 'surface', notice: 'info-soft' } as const

interface TradeMessageBubbleProps extends Omit<ComponentProps<typeof MessageBubble>, 'style'> {
  /** A "notice" comes from the marketplace. */
  look: keyof typeof fills
}

/** What a buyer, a seller or the marketplace says about a sale. */
export function TradeMessageBubble({ look, ...rest }: TradeMessageBubbleProps) {
  const fill = colorOf(fills[look])
  // The soft colours let through what lies behind them.
  return <MessageBubble {...rest} style={{ '--bubble-ground': `linear-gradient(${fill}, ${fill}), var(--ground)` }} />
}
