import { useCopyText } from '#core/theme/copy-text.ts'
import { LockIcon } from '#ui/icons.tsx'
import { MessageThread } from '#ui/messages/MessageThread.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import type { MarketDispute } from '../records/market-dispute.ts'
import { DisputeMessageBubble } from './DisputeMessageBubble.tsx'
import { DisputeSummary } from './DisputeSummary.tsx'

interface DisputeViewProps {
  dispute: MarketDispute
  onRefresh: () => Promise<unknown>
}

export function DisputeView({ dispute, onRefresh }: DisputeViewProps) {
  const copyText = useCopyText()
  const { messages, open } = dispute
  return (
    <MessageThread
      label={copyText('پرونده اختلاف')}
      ownCount={messages.filter(({ mine }) => mine).length}
      onRefresh={onRefresh}
    >
      <DisputeSummary dispute={dispute} />
      {messages.map((message) => (
        <DisputeMessageBubble key={message.id} message={message} />
      ))}
      {!open && <CalloutCard tone="info" icon={LockIcon} message={copyText('این پرونده بسته شده است.')} />}
    </MessageThread>
  )
}
