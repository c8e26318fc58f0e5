/*
 * Fetches the market's home and its categories straight through the API client and turns the
 * answers into records. The home is user data and reloads on 'all'; the categories are shared
 * data.
 */
import { asIs, readMapList } from '#core/api/json.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { sharedDataProvider } from '#core/api/shared-data.ts'
import { MarketCategory, MarketHome } from '../records/market-home.ts'

/** Says, too, whether this user may buy, and where. */
export const marketHomeProvider = userDataProvider(
  'marketHome',
  async (ref) => MarketHome.fromJson((await ref.watch(apiClientProvider).get('/market/home', asIs)).data),
  { reloadOn: ['all'] },
)

/**
 * The answer wraps the list in a `categories` field, which readMapList takes out first.
 */
export const marketCategoriesProvider = sharedDataProvider('marketCategories', async (ref) => {
  const { data } = await ref.watch(apiClientProvider).get('/market/categories', asIs)
  return readMapList(data, 'categories').map(MarketCategory.fromJson)
})
