import { apiClientProvider } from '#core/api/providers.ts'
import { onPhoneClock } from '#core/api/server-clock.ts'
import type { Container } from '#core/state/container.ts'
import type { StartedRun } from '#features/ai/hub/runs/run-record.ts'
import { unlessGone } from '#features/ai/hub/runs/unless-gone.ts'
import { fetchConversations } from '../drawer/conversation-summary.ts'
import { ChatMessage } from '../records/chat-message.ts'
import { chatRepositoryProvider } from './chat-repository.ts'

/** Of what is known about the server's clock, in milliseconds. */
const clockError = 10_000
/** From the moment when a message is sent until its reply is complete. */
const longestReply = 1_800_000

/** Whether a message whose answer got lost stands among these. Another phone may have sent the same. */
export const hasArrived = (lost: StartedRun, messages: readonly ChatMessage[]): boolean =>
  messages.some(
    ({ isUser, text, createdAt }) => isUser && text === (lost.input.message ?? '') && isFromThen(lost, createdAt),
  )

/** Gives the conversation in which it stands. */
export async function findLostMessage(container: Container, lost: StartedRun): Promise<string | undefined> {
  const { conversation_id: conversationId } = lost.input
  const places = typeof conversationId === 'string' ? [conversationId] : await conversationsFromThen(container, lost)
  for (const id of places) {
    const page = await container.read(chatRepositoryProvider).fetchMessages(id).catch(unlessGone)
    if (page && hasArrived(lost, page.messages.map(ChatMessage.fromServer))) return id
  }
  return undefined
}

/** One of these may have begun with it. */
async function conversationsFromThen(container: Container, lost: StartedRun): Promise<string[]> {
  const { items } = await fetchConversations(container.read(apiClientProvider), '', { page: 1 })
  return items.filter(({ activityAt }) => isFromThen(lost, activityAt)).map(({ id }) => id)
}

function isFromThen({ firstStartedAt, startedAt }: StartedRun, serverTime: string | null): boolean {
  const time = onPhoneClock(new Date(serverTime ?? '')).getTime()
  return time > firstStartedAt - clockError && time < startedAt + longestReply
}
