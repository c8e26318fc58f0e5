/*
 * Chooses what fills the message area by a fixed order of checks on the chat's state, where the
 * first that holds wins: messages, loading, a load error, a new chat, and last an empty
 * conversation.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { newChatLocation } from '#features/ai/hub/locations.ts'
import { ChatIcon } from '#ui/icons.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import type { AiChatController } from '../conversation/ai-chat-controller.ts'
import type { AiChatValues } from '../conversation/conversation-state.ts'
import { ChatMessageList } from './ChatMessageList.tsx'
import { ChatSkeletonConversation } from './ChatSkeletonConversation.tsx'
import { ChatStarterPrompts } from './ChatStarterPrompts.tsx'

interface ChatContentProps {
  chat: AiChatController
  state: AiChatValues
  /** The user begins with one of our prompts. */
  onPrompt: (prompt: string) => void
}

/** The messages, or what there is in their place. */
export function ChatContent({ chat, state, onPrompt }: ChatContentProps) {
  const copyText = useCopyText()
  const { messages, growingRowId, loading, loadError, conversationId } = state
  // Stands first so that loading or a load error doesn't take away messages that are already
  // there. A growing reply is enough, even when the messages are still empty.
  if (messages.length > 0 || growingRowId !== null) return <ChatMessageList chat={chat} state={state} />
  if (loading) return <ChatSkeletonConversation />
  if (loadError !== null)
    return (
      <ErrorStateView
        error={loadError}
        onRetry={() => void chat.loadConversation()}
        alwaysRetry
        elsewhere={{ label: copyText('گفت‌وگوی تازه'), location: newChatLocation }}
      />
    )
  // Without an id nothing has been said yet; an existing conversation without messages falls
  // through to the empty state.
  if (conversationId === null) return <ChatStarterPrompts onChoose={onPrompt} />
  return (
    <EmptyState
      icon={ChatIcon}
      title={copyText('این گفت‌وگو پیامی ندارد')}
      message={copyText('پیام خود را بنویسید تا گفت‌وگو ادامه پیدا کند.')}
    />
  )
}
