/*
 * Wires the catalog's data into the app's providers: one repository built from the API client and
 * the JSON cache, and the shared data that is fetched through it.
 */
import { apiClientProvider, jsonCacheProvider } from '#core/api/providers.ts'
import { sharedDataProvider } from '#core/api/shared-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { CatalogRepository } from './catalog-repository.ts'

export const catalogRepositoryProvider = provider(
  'catalogRepository',
  (ref) => new CatalogRepository(ref.watch(apiClientProvider), ref.watch(jsonCacheProvider)),
)

export const popularProductsProvider = sharedDataProvider(
  'popularProducts',
  async (ref) => (await ref.watch(catalogRepositoryProvider).fetchProducts()).items,
)

/**
 * The slug is part of the name, so two products never share one.
 */
export const giftCardProductProvider = family((slug: string) =>
  sharedDataProvider(`giftCardProduct(${slug})`, (ref) => ref.watch(catalogRepositoryProvider).fetchProduct(slug)),
)
