/*
 * Builds the notifications repository from the watched API client and the site URL of the watched
 * environment config.
 */
import { apiClientProvider, environmentConfigProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { NotificationsRepository } from './notifications-repository.ts'

export const notificationsRepositoryProvider = provider(
  'notificationsRepository',
  (ref) => new NotificationsRepository(ref.watch(apiClientProvider), ref.watch(environmentConfigProvider).siteUrl),
)
