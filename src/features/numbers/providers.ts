import { apiClientProvider, jsonCacheProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { sharedDataProvider } from '#core/api/shared-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { VirtualNumberRepository } from './number-repository.ts'

export const virtualNumberRepositoryProvider = provider(
  'virtualNumberRepository',
  (ref) => new VirtualNumberRepository(ref.watch(apiClientProvider), ref.watch(jsonCacheProvider)),
)

export const featuredNumberServicesProvider = sharedDataProvider('featuredNumberServices', (ref) =>
  ref.watch(virtualNumberRepositoryProvider).fetchFeaturedServices(),
)

export const popularNumberOffersProvider = sharedDataProvider('popularNumberOffers', (ref) =>
  ref.watch(virtualNumberRepositoryProvider).fetchPopularOffers(),
)

/** By the service's slug or id. */
export const serviceCountriesProvider = family((serviceKey: string) =>
  sharedDataProvider('serviceCountries', (ref) =>
    ref.watch(virtualNumberRepositoryProvider).fetchServiceCountries(serviceKey),
  ),
)

/** Its page follows the changes itself, since many may come at once. */
export const activationProvider = family((id: string) =>
  userDataProvider('numberActivation', (ref) => ref.watch(virtualNumberRepositoryProvider).fetchActivation(id)),
)
