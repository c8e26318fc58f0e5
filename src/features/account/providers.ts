/*
 * Wires the account feature together: two repositories built from the shared API providers, and
 * the data read through them. The summary and the device list are fetched as user data, while the
 * last account is derived from what the repository remembers, without a request of its own. Pages
 * watch these providers and invalidate them after a change.
 */
import {
  apiClientProvider,
  jsonCacheProvider,
  sessionCounterProvider,
  tokenStoreProvider,
} from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { provider } from '#core/state/providers.ts'
import { AccountRepository } from './account-repository.ts'
import { accountSkeleton } from './sample-account.ts'
import { AuthRepository } from './sign-in/auth-repository.ts'

export const authRepositoryProvider = provider(
  'authRepository',
  (ref) => new AuthRepository(ref.watch(apiClientProvider), ref.watch(tokenStoreProvider)),
)

export const accountRepositoryProvider = provider(
  'accountRepository',
  (ref) => new AccountRepository(ref.watch(apiClientProvider), ref.watch(jsonCacheProvider)),
)

export const accountSummaryProvider = userDataProvider(
  'accountSummary',
  (ref) => ref.watch(accountRepositoryProvider).fetchSummary(),
  { reloadOn: ['all'] },
)

/** The account as it was last, with a made-up owner; nothing before the first answer. */
export const lastAccountProvider = provider('lastAccount', (ref) => {
  // Watched only for its changes, as the value is not used. `lastShape` is a plain property that
  // cannot announce a change itself, so without this line the skeleton of an earlier session could
  // remain.
  ref.watch(sessionCounterProvider)
  const shape = ref.watch(accountRepositoryProvider).lastShape
  return shape ? accountSkeleton(shape) : undefined
})

/** The devices that are signed in to the account. */
export const sessionsProvider = userDataProvider(
  'sessions',
  (ref) => ref.watch(accountRepositoryProvider).fetchSessions(),
  { reloadOn: ['all'] },
)
