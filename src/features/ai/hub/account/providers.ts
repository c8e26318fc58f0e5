import { ChangeEvent } from '#core/api/event-bus.ts'
import { apiClientProvider, appEventBusProvider, authStateProvider, jsonCacheProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { AiRepository } from './ai-repository.ts'

export const aiRepositoryProvider = provider(
  'aiRepository',
  (ref) => new AiRepository(ref.watch(apiClientProvider), ref.watch(jsonCacheProvider)),
)

export const aiAccountSummaryProvider = userDataProvider(
  'aiAccountSummary',
  (ref) => ref.watch(aiRepositoryProvider).fetchOverview(),
  { reloadOn: ['ai', 'wallet', 'order'] },
)

/** After anything that costs or brings credits: every page that shows them loads them again. */
export function reloadAiCredits(container: Container) {
  const isSignedIn = container.read(authStateProvider) === 'signedIn'
  if (isSignedIn) container.read(appEventBusProvider).emit(new ChangeEvent('ai'))
}
