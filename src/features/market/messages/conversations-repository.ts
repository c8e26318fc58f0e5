import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { MarketConversation } from '../records/market-conversation.ts'

/** A conversation as the API has it: buyers and sellers each have a path of their own to it. */
export const conversationPath = (id: string, isSeller: boolean) =>
  isSeller ? apiPath`/market/seller/messages/${id}` : apiPath`/market/messages/${id}`

/** Whom a buyer writes to, and what about. */
export interface ConversationSubject {
  /** The store's slug. */
  readonly seller: string
  /** The id of an offer. */
  readonly offer?: string
  /** The id of an order of the market. */
  readonly order?: string
}

/** The calls for what buyers and sellers write to each other. Actions answer with the whole conversation. */
class ConversationsRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchConversations(isSeller: boolean): Promise<MarketConversation[]> {
    const { data } = await this.api.get(isSeller ? '/market/seller/messages' : '/market/messages', asIs)
    return readMapList(data, 'conversations').map(MarketConversation.fromJson)
  }

  async fetchConversation(path: string): Promise<MarketConversation> {
    return (await this.api.get(path, readConversation)).data
  }

  /** The buyer's conversation about it, a new one if there was none. */
  async startConversation(subject: ConversationSubject): Promise<MarketConversation> {
    return (await this.api.post('/market/messages', readConversation, { body: { ...subject } })).data
  }

  async sendMessage(path: string, body: string): Promise<MarketConversation> {
    return (await this.api.post(path, readConversation, { body: { body } })).data
  }

  /** The same call for both sides. */
  async setConversationBlocked(id: string, isBlocked: boolean): Promise<MarketConversation> {
    const body = isBlocked ? {} : { unblock: true }
    return (await this.api.post(apiPath`/market/messages/${id}/block`, readConversation, { body })).data
  }
}

const readConversation = (data: JsonMap) => MarketConversation.fromJson(readMadeRecord(data, 'conversation'))

export const conversationsRepositoryProvider = provider(
  'conversationsRepository',
  (ref) => new ConversationsRepository(ref.watch(apiClientProvider)),
)

const conversationsProviderOf = (isSeller: boolean) =>
  userDataProvider(
    'marketConversations',
    (ref) => ref.watch(conversationsRepositoryProvider).fetchConversations(isSeller),
    { reloadOn: ['notifications'] },
  )

const buyerConversationsProvider = conversationsProviderOf(false)
const sellerConversationsProvider = conversationsProviderOf(true)

export const marketConversationsProvider = (isSeller: boolean) =>
  isSeller ? sellerConversationsProvider : buyerConversationsProvider

/** By its path. */
export const marketConversationProvider = family((path: string) =>
  userDataProvider('marketConversation', (ref) => ref.watch(conversationsRepositoryProvider).fetchConversation(path), {
    reloadOn: ['notifications'],
  }),
)
