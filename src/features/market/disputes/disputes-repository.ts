/*
 * Reads disputes from the server and posts messages to them. Screens reach the repository through
 * its provider, while the list and each single dispute have data providers of their own, both
 * reloaded on trade news. A post changes neither of them: the caller must reload the dispute, as
 * DisputePageState does.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import { MarketDispute } from '../records/market-dispute.ts'
import { tradeNews } from '../trade-news.ts'

/** The calls for problems with orders, the same for buyers and sellers. */
class DisputesRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchDisputes(): Promise<MarketDispute[]> {
    const { data } = await this.api.get('/market/disputes', asIs)
    // The static fromJson is passed without its class, so it must not rely on `this`.
    return readMapList(data, 'disputes').map(MarketDispute.fromJson)
  }

  async fetchDispute(id: string): Promise<MarketDispute> {
    const { data } = await this.api.get(apiPath`/market/disputes/${id}`, asIs)
    return MarketDispute.fromJson(readMadeRecord(data, 'dispute'))
  }

  /**
   * The body goes into the form even when it is empty, as with a message of files alone. Appending
   * the files is awaited, or the post could leave before they are in the form.
   */
  async postDisputeMessage(id: string, body: string, files: readonly File[]): Promise<void> {
    const form = new FormData()
    form.append('body', body)
    await appendFilesField(form, 'files[]', files)
    await this.api.post(apiPath`/market/disputes/${id}/messages`, asIs, { body: form })
  }
}

export const disputesRepositoryProvider = provider(
  'disputesRepository',
  (ref) => new DisputesRepository(ref.watch(apiClientProvider)),
)

export const marketDisputesProvider = userDataProvider(
  'marketDisputes',
  (ref) => ref.watch(disputesRepositoryProvider).fetchDisputes(),
  { reloadOn: tradeNews },
)

/**
 * The id picks the provider, so a reload after a message concerns that dispute and leaves the list
 * of marketDisputesProvider as it was.
 */
export const marketDisputeProvider = family((id: string) =>
  userDataProvider('marketDispute', (ref) => ref.watch(disputesRepositoryProvider).fetchDispute(id), {
    reloadOn: tradeNews,
  }),
)
