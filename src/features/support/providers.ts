/*
 * Provides the support repository and, on top of it, the overview and the details of single
 * tickets, which both reload on 'support'.
 */
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { SupportRepository } from './support-repository.ts'

export const supportRepositoryProvider = provider(
  'supportRepository',
  (ref) => new SupportRepository(ref.watch(apiClientProvider)),
)

export const supportOverviewProvider = userDataProvider(
  'supportOverview',
  (ref) => ref.watch(supportRepositoryProvider).fetchOverview(),
  { reloadOn: ['support'] },
)

/**
 * Each ticket id has a provider of its own, so two conversations don't share one value.
 */
export const ticketDetailProvider = family((id: string) =>
  userDataProvider('ticketDetail', (ref) => ref.watch(supportRepositoryProvider).fetchTicket(id), {
    reloadOn: ['support'],
  }),
)
