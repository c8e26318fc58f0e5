import { useEffect, useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { ConversationScroller, scrollToEnd } from '#ui/lists/ConversationScroller.tsx'
import type { TicketDetail } from '../ticket.ts'
import { TicketHeaderCard } from './TicketHeaderCard.tsx'
import { TicketMessageBubble } from './TicketMessageBubble.tsx'

/** The conversation, open at its end, with the ticket's summary above the first message. */
export function TicketThreadList({ detail: { ticket, messages } }: { detail: TicketDetail }) {
  const copyText = useCopyText()
  const scroller = useRef<HTMLDivElement>(null)
  const ownCount = messages.filter(({ author }) => author === 'customer').length
  // Whoever has just written wants to see it there.
  useEffect(() => scrollToEnd(scroller.current), [ownCount])
  return (
    <ConversationScroller ref={scroller} role="log" aria-label={copyText('گفتوگو با پشتیبانی')}>
      <Column gap={12}>
        <TicketHeaderCard ticket={ticket} />
        {messages.map((message) => (
          <TicketMessageBubble key={message.id} message={message} />
        ))}
      </Column>
    </ConversationScroller>
  )
}
