import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { currentPage } from '#ui/overlays/current-page.ts'
import { NoticeWrapper } from '#ui/overlays/notice-wrapper.ts'
import { conversationLocation } from '../locations.ts'
import { type ConversationSubject, conversationsRepositoryProvider } from './conversations-repository.ts'

/** Opens the buyer's conversation with a seller. */
export async function startConversationFlow(container: Container, navigator: Navigator, subject: ConversationSubject) {
  const page = currentPage()
  const conversation = await NoticeWrapper.run(() =>
    container.read(conversationsRepositoryProvider).startConversation(subject),
  )
  if (conversation && page.id === navigator.current.id) void navigator.push(conversationLocation(conversation.id))
}
