/*
 * Builds the one VpsRepository from the API client and the JSON cache, and puts on top of it what
 * pages watch: catalogue and plans as shared data, a rented server as user data.
 */
import { apiClientProvider, jsonCacheProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { sharedDataProvider } from '#core/api/shared-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { VpsRepository } from './vps-repository.ts'

export const vpsRepositoryProvider = provider(
  'vpsRepository',
  (ref) => new VpsRepository(ref.watch(apiClientProvider), ref.watch(jsonCacheProvider)),
)

export const vpsPlanCatalogueProvider = sharedDataProvider('vpsPlanCatalogue', (ref) =>
  ref.watch(vpsRepositoryProvider).fetchPlanCatalogue(),
)

/** By the plan's slug. */
export const vpsPlanProvider = family((key: string) =>
  sharedDataProvider('vpsPlan', (ref) => ref.watch(vpsRepositoryProvider).fetchPlan(key)),
)

/**
 * runServerAction emits the 'vps' event named below after an action, whether or not an answer
 * came.
 */
export const vpsServiceProvider = family((id: string) =>
  userDataProvider('vpsService', (ref) => ref.watch(vpsRepositoryProvider).fetchService(id), {
    // A paid order may have been a renewal: of which server, the news don't tell.
    reloadOn: ['vps', 'order'],
  }),
)
