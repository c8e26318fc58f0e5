import type { ApiClient } from '#core/api/client.ts'
import { type EventStreamReader, eventStreamReaderProvider } from '#core/api/event-stream.ts'
import { asIs, type JsonMap } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { ConversationPage } from '../records/conversation-page.ts'

/** The calls of one open conversation. */
class ChatRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly events: EventStreamReader,
  ) {}

  /** The newest messages, or those before a page's cursor. */
  async fetchMessages(conversationId: string, before?: number): Promise<ConversationPage> {
    const path = apiPath`/ai/conversations/${conversationId}/messages`
    const { data, meta } = await this.api.get(path, asIs, { query: { before } })
    // Either may be missing; without both, nothing has been said about the conversation.
    if (!data.messages) requireMap(data, 'conversation')
    return ConversationPage.fromJson(data, meta)
  }

  /** Sends a message; the events of its reply follow. */
  openChatStream(body: JsonMap, signal: AbortSignal) {
    return this.events.post('/ai/chat', body, { signal })
  }
}

export const chatRepositoryProvider = provider(
  'chatRepository',
  (ref) => new ChatRepository(ref.watch(apiClientProvider), ref.watch(eventStreamReaderProvider)),
)
