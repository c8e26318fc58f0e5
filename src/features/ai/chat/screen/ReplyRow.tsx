/*
 * Draws one reply from either of two sources, the finished message or the chat's growing reply,
 * and carries out what is pressed on it. Asking again and running a suggestion take the same path:
 * a confirmation where one is needed, a look at whether the chat is still open, then a send.
 */
import { useSyncExternalStore } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { readingDirection } from '#ui/text/text-direction.ts'
import type { AiChatController } from '../conversation/ai-chat-controller.ts'
import { AssistantMessageBubble } from '../message/AssistantMessageBubble.tsx'
import type { ChatMessage } from '../records/chat-message.ts'
import type { ChatSuggestion } from '../records/message-records.ts'

interface ReplyRowProps {
  chat: AiChatController
  /** Nothing while the reply grows. */
  message: ChatMessage | undefined
  /** The text above it. */
  question: string
  /** It ends the conversation. */
  isLatest: boolean
}

/** A reply from its first word on. Only this row is drawn while it grows. */
export function ReplyRow({ chat, message, question, isLatest }: ReplyRowProps) {
  const { growingReply } = chat
  // For a finished message the snapshot stays that same object, so a reply growing elsewhere
  // doesn't redraw this row through the subscription.
  const reply = useSyncExternalStore(growingReply.subscribe, () => message ?? growingReply.state)
  const { sending, conversationId } = useNotifierState(chat)
  // A growing reply is not passed on as the latest, and asking again needs both a conversation id
  // and the reply's server id.
  return (
    <AssistantMessageBubble
      reply={reply}
      questionDirection={readingDirection(question)}
      isLatest={isLatest && message !== undefined}
      busy={sending}
      onRegenerate={conversationId !== null && message?.serverId ? () => void askAgain(chat, message) : undefined}
      onRetry={() => void chat.retry()}
      onSuggestion={(suggestion) => void runSuggestion(chat, suggestion)}
    />
  )
}

/** The new reply takes the place of this one, which can't be opened any more. */
async function askAgain(chat: AiChatController, { serverId, text, images }: ChatMessage) {
  const question = {
    title: copyText('پاسخ دوباره؟'),
    message: copyText('این پاسخ دیگر باز نمی‌شود و پاسخ تازه ممکن است دوباره اعتبار مصرف کند.'),
    confirmLabel: copyText('پاسخ تازه بده'),
  }
  // A reply of nothing but spaces and without images is replaced without a question.
  const isEmpty = text.trim() === '' && images.length === 0
  if (!isEmpty && !(await showConfirmSheet(question))) return
  // Read after the sheet has closed, because the chat may have been closed while it waited.
  if (chat.isOpen) await chat.send({ regenerateOf: serverId }, 'regenerate')
}

async function runSuggestion(chat: AiChatController, suggestion: ChatSuggestion) {
  const { requiresConfirmation, label } = suggestion
  const texts = { title: copyText('اجرای پیشنهاد'), message: label, confirmLabel: copyText('اجرا') }
  if (requiresConfirmation && !(await showConfirmSheet(texts))) return
  // Here too the chat may have closed during the confirmation.
  if (chat.isOpen) await chat.send({ suggestion }, 'followup')
}
