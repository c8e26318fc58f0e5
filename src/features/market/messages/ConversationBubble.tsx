/*
 * Draws one message of a conversation with its time, and adds a note in a warning colour when
 * contact details were masked. Line breaks in the body are kept.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Text } from '#ui/text/Text.tsx'
import { TradeMessageBubble } from '../parts/TradeMessageBubble.tsx'
import type { MarketMessage } from '../records/market-conversation.ts'

export function ConversationBubble({ message }: { message: MarketMessage }) {
  const copyText = useCopyText()
  // The author outranks `mine` in the look: a system message is a notice either way, though its
  // side and test id still follow `mine`.
  const { author, mine, body, masked, at } = message
  return (
    <TradeMessageBubble
      data-testid={mine ? 'message-own' : 'message-other'}
      isOwn={mine}
      look={author === 'system' ? 'notice' : mine ? 'own' : 'other'}
    >
      <Text data-selectable style={{ whiteSpace: 'pre-line' }}>
        {body}
      </Text>
      <Text type="label-3" color={masked ? 'warning' : 'text-muted'}>
        {formatJalaliLongDateTime(at)}
        {masked && `، ${copyText('اطلاعات تماس پوشانده شد')}`}
      </Text>
    </TradeMessageBubble>
  )
}
