import { walletScopes } from '#core/api/event-bus.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { provider } from '#core/state/providers.ts'
import { WalletRepository } from './wallet-repository.ts'

export const walletRepositoryProvider = provider(
  'walletRepository',
  (ref) => new WalletRepository(ref.watch(apiClientProvider)),
)

export const walletSummaryProvider = userDataProvider(
  'walletSummary',
  (ref) => ref.watch(walletRepositoryProvider).fetchWallet(),
  { reloadOn: walletScopes },
)
