import { asIs } from '#core/api/json.ts'
import { apiClientProvider, jsonCacheProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { HomeData } from './home-data.ts'

/** Home as the server composes it for this user or guest; without a connection, as it was last. */
export const homeDataProvider = userDataProvider(
  'homeData',
  (ref) => {
    const api = ref.watch(apiClientProvider)
    return ref.watch(jsonCacheProvider).load('me.home', {
      fetch: () => api.get('/home', asIs),
      read: ({ data }) => HomeData.fromJson(data),
    })
  },
  {
    keep: true,
    reloadOn: ['order', 'wallet', 'ai', 'notifications'],
    copy: (ref) => {
      const copy = ref.read(jsonCacheProvider).read('me.home')
      return copy ? HomeData.fromJson(copy) : undefined
    },
  },
)
