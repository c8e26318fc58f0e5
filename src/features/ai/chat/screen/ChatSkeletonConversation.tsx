/*
 * Draws sample messages with the real bubbles inside a loading skeleton, so the placeholder has
 * the shapes of a conversation.
 */
import { Column } from '#ui/layout/Column.tsx'
import { centeredContentPadding } from '#ui/layout/spacing.ts'
import { LoadingSkeleton } from '#ui/status/LoadingSkeleton.tsx'
import { AssistantMessageBubble } from '../message/AssistantMessageBubble.tsx'
import { UserMessageBubble } from '../message/UserMessageBubble.tsx'
import { sampleChatMessages } from './sample-chat-messages.ts'

export function ChatSkeletonConversation() {
  // The assistant bubbles get no handlers here, unlike those of a real reply, as there is no chat
  // behind a sample.
  return (
    <LoadingSkeleton>
      <Column gap={20} padding={{ x: centeredContentPadding(), y: 16 }}>
        {sampleChatMessages.map((message) =>
          message.isUser ? (
            <UserMessageBubble key={message.id} message={message} />
          ) : (
            <AssistantMessageBubble key={message.id} reply={message} />
          ),
        )}
      </Column>
    </LoadingSkeleton>
  )
}
