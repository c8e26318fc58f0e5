import { asIs } from '#core/api/json.ts'
import { apiClientProvider, preferencesProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { readHomeData } from './home-data.ts'

/** Home as the server composes it for this user or guest; without a connection, as it was last. */
export const homeDataProvider = userDataProvider(
  'homeData',
  (ref) => {
    const api = ref.watch(apiClientProvider)
    return ref.watch(preferencesProvider).load('me.home', {
      fetch: () => api.get('/home', asIs),
      read: ({ data }) => readHomeData(data),
    })
  },
  { keep: true, reloadOn: ['order', 'wallet', 'notifications'] },
)
