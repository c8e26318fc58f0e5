import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { SalesRepository } from './sales-repository.ts'

export const salesRepositoryProvider = provider(
  'salesRepository',
  (ref) => new SalesRepository(ref.watch(apiClientProvider)),
)

export const saleDetailProvider = family((id: string) =>
  userDataProvider('saleDetail', (ref) => ref.watch(salesRepositoryProvider).fetchSale(id), {
    reloadOn: ['sale'],
    subjectId: id,
  }),
)
