/*
 * Provides the content store that ads are read and changed through, with `AdContent.fromJson` as
 * its reader.
 */
import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { ContentStore } from '../content-store.ts'
import { AdContent } from './ad-content.ts'

export const adRepositoryProvider = provider(
  'adRepository',
  (ref) => new ContentStore(ref.watch(apiClientProvider), AdContent.fromJson),
)
