/*
 * Fetches what the offer form is built from and searches the catalogue for products to sell,
 * turning the answers into the records of the form. Other code reaches both through the two
 * providers at the end.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, readMapList } from '#core/api/json.ts'
import { requireData } from '#core/api/json-strict.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { provider } from '#core/state/providers.ts'
import { CatalogProduct, OfferFormData } from './offer-form-data.ts'

/** What the editor asks for before there is an offer. */
class OfferFormRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchOfferForm(): Promise<OfferFormData> {
    return OfferFormData.fromJson(requireData((await this.api.get('/market/seller/offer-form', asIs)).data))
  }

  /**
   * The caller owns `signal` and can abort a search that a newer one has overtaken.
   */
  async searchSellerCatalog(q: string, category: string | undefined, signal: AbortSignal): Promise<CatalogProduct[]> {
    const { data } = await this.api.get('/market/seller/catalog', asIs, { query: { q, category }, signal })
    return readMapList(data, 'products').map(CatalogProduct.fromJson)
  }
}

export const offerFormRepositoryProvider = provider(
  'offerFormRepository',
  (ref) => new OfferFormRepository(ref.watch(apiClientProvider)),
)

/**
 * What may be sold depends on the seller, hence userDataProvider and not the plain provider used
 * above.
 */
export const offerFormProvider = userDataProvider('offerForm', (ref) =>
  ref.watch(offerFormRepositoryProvider).fetchOfferForm(),
)
