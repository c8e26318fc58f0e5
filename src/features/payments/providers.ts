import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { PaymentsRepository } from './payments-repository.ts'

export const paymentsRepositoryProvider = provider(
  'paymentsRepository',
  (ref) => new PaymentsRepository(ref.watch(apiClientProvider)),
)
