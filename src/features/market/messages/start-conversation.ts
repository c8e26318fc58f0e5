import { asIs } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { currentPage } from '#ui/overlays/current-page.ts'
import { NoticeWrapper } from '#ui/overlays/notice-wrapper.ts'
import { conversationLocation } from '../locations.ts'
import { MarketConversation } from '../records/market-conversation.ts'

/** Whom a buyer writes to, and what about. */
interface ConversationSubject {
  /** The store's slug. */
  readonly seller: string
  /** The id of an offer. */
  readonly offer?: string
  /** The id of an order of the market. */
  readonly order?: string
}

/** Opens the buyer's conversation about it, a new one if there was none. */
export async function startConversationFlow(container: Container, navigator: Navigator, subject: ConversationSubject) {
  const page = currentPage()
  const conversation = await NoticeWrapper.run(async () => {
    const { data } = await container.read(apiClientProvider).post('/market/messages', asIs, { body: { ...subject } })
    return MarketConversation.fromJson(readMadeRecord(data, 'conversation'))
  })
  if (conversation && page.id === navigator.current.id) void navigator.push(conversationLocation(conversation.id))
}
