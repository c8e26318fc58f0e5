/*
 * Reads and changes a seller's own offers, and offers the list and the single offer as providers.
 * The writes share one private method, which posts the body and parses the changed offer out of
 * the answer. They don't touch the providers, so a caller follows a write with
 * invalidateSellerOffer, or pages go on showing what was loaded before. Both providers also reload
 * on tradeNews.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { Container } from '#core/state/container.ts'
import { family, provider } from '#core/state/providers.ts'
import { tradeNews } from '#features/market/trade-news.ts'
import { invalidateSellerHub } from './panel/hub-repository.ts'
import { SellerOffer } from './seller-offer.ts'

/** An offer as a call left it, and the server's words to it, if any. */
export interface ChangedOffer {
  readonly offer: SellerOffer
  readonly message: string | null
}

/** The calls for a seller's own offers. */
class SellerOffersRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchSellerOffers(): Promise<SellerOffer[]> {
    const { data } = await this.api.get('/market/seller/offers', asIs)
    // List entries are parsed by fromListJson, which passes on only status, product and sales
    // besides what buyers see. Don't read codes, attributes or actions off an entry of this list;
    // fetch the single offer for them.
    return readMapList(data, 'offers').map(SellerOffer.fromListJson)
  }

  async fetchSellerOffer(id: string): Promise<SellerOffer> {
    const { data } = await this.api.get(apiPath`/market/seller/offers/${id}`, asIs)
    return SellerOffer.fromJson(readMadeRecord(data, 'offer'))
  }

  createSellerOffer(payload: JsonMap): Promise<ChangedOffer> {
    // Creating posts to the path that the list is read from; the new offer's id is known only from
    // the answer.
    return this.#change('/market/seller/offers', payload)
  }

  updateSellerOffer(id: string, payload: JsonMap): Promise<ChangedOffer> {
    return this.#change(apiPath`/market/seller/offers/${id}`, payload)
  }

  setSellerOfferStock(id: string, stock: number): Promise<ChangedOffer> {
    return this.#change(apiPath`/market/seller/offers/${id}/stock`, { stock })
  }

  changeSellerOfferState(id: string, action: string): Promise<ChangedOffer> {
    return this.#change(apiPath`/market/seller/offers/${id}/state`, { action })
  }

  /** One code a line. */
  addOfferCodes(id: string, codes: string): Promise<ChangedOffer> {
    return this.#change(apiPath`/market/seller/offers/${id}/codes`, { codes })
  }

  /** Takes stored codes out of the sale, by their ids. */
  voidOfferCodes(id: string, codes: readonly string[]): Promise<ChangedOffer> {
    return this.#change(apiPath`/market/seller/offers/${id}/codes/void`, { codes })
  }

  /**
   * Each write is answered with the offer under "offer", parsed as fetchSellerOffer parses it, so
   * a caller has the new state without a second read.
   */
  async #change(path: string, body: JsonMap): Promise<ChangedOffer> {
    const { data, message } = await this.api.post(path, asIs, { body })
    return { offer: SellerOffer.fromJson(readMadeRecord(data, 'offer')), message }
  }
}

export const sellerOffersRepositoryProvider = provider(
  'sellerOffersRepository',
  (ref) => new SellerOffersRepository(ref.watch(apiClientProvider)),
)

export const sellerOffersProvider = userDataProvider(
  'sellerOffers',
  (ref) => ref.watch(sellerOffersRepositoryProvider).fetchSellerOffers(),
  { reloadOn: tradeNews },
)

/**
 * One provider for each id, so that a change to one offer can be invalidated without reloading the
 * other single offers.
 */
export const sellerOfferProvider = family((id: string) =>
  userDataProvider('sellerOffer', (ref) => ref.watch(sellerOffersRepositoryProvider).fetchSellerOffer(id), {
    reloadOn: tradeNews,
  }),
)

/** After whatever changes an offer, its stock or its codes; without an id for one that may have been made. */
export function invalidateSellerOffer(container: Container, id?: string) {
  // An empty id counts as none. The list and the hub are invalidated either way, since a change to
  // one offer can alter what both show.
  if (id) container.invalidate(sellerOfferProvider(id))
  container.invalidate(sellerOffersProvider)
  invalidateSellerHub(container)
}
