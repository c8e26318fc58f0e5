import { PerSession } from '#core/api/session/PerSession.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { RetryIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { NoticeWrapper } from '#ui/overlays/notice-wrapper.ts'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { supportLocation } from '../locations.ts'
import { ticketDetailProvider } from '../providers.ts'
import { ticketDetailSkeletonSample } from '../sample-tickets.ts'
import { TicketReplyComposer } from './TicketReplyComposer.tsx'
import { TicketThreadList } from './TicketThreadList.tsx'
import { TicketReplyState } from './ticket-reply-state.ts'

/** One ticket: what was written so far, and the way to answer. */
export const TicketConversationScreen = ({ ticketId }: { ticketId: string }) => (
  <PerSession>
    <Conversation ticketId={ticketId} />
  </PerSession>
)

function Conversation({ ticketId }: { ticketId: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const detail = useWatch(ticketDetailProvider(ticketId))
  const [state, reply] = useNotifier(() => new TicketReplyState(container, ticketId))
  const reload = () => container.invalidate(ticketDetailProvider(ticketId))
  const refresh = () => void NoticeWrapper.run(() => container.reload(ticketDetailProvider(ticketId)))
  return (
    <PageFrame
      title={copyText('گفت‌وگو با پشتیبانی')}
      actions={
        <IconButton icon={RetryIcon} label={copyText('به‌روزرسانی')} onPress={detail.loading ? undefined : refresh} />
      }
      scrolls={false}
    >
      <AsyncValueView
        value={detail}
        sample={ticketDetailSkeletonSample}
        onRetry={reload}
        elsewhere={{ label: copyText('تیکت‌های پشتیبانی'), location: supportLocation }}
      >
        {(shown) => (
          <>
            <TicketThreadList detail={shown} />
            <TicketReplyComposer ticket={shown.ticket} state={state} reply={reply} />
          </>
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
