import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { SearchRepository } from './search-repository.ts'

export const searchRepositoryProvider = provider(
  'searchRepository',
  (ref) => new SearchRepository(ref.watch(apiClientProvider)),
)
