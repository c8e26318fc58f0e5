import { useCopyText } from '#core/theme/copy-text.ts'
import { MessageThread } from '#ui/messages/MessageThread.tsx'
import type { TicketDetail } from '../ticket.ts'
import { TicketHeaderCard } from './TicketHeaderCard.tsx'
import { TicketMessageBubble } from './TicketMessageBubble.tsx'

/** The conversation, with the ticket's summary above the first message. */
export function TicketThreadList({ detail: { ticket, messages } }: { detail: TicketDetail }) {
  const copyText = useCopyText()
  const ownCount = messages.filter(({ mine }) => mine).length
  return (
    <MessageThread label={copyText('گفت‌وگو با پشتیبانی')} ownCount={ownCount}>
      <TicketHeaderCard ticket={ticket} />
      {messages.map((message) => (
        <TicketMessageBubble key={message.id} message={message} />
      ))}
    </MessageThread>
  )
}
