/*
 * Wires the stories together: the repository is built on the API client and the preferences, the
 * feed is fetched through it, and the notifier joins the two for the widgets to watch.
 */
import { apiClientProvider, preferencesProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { isServiceAvailable } from '#core/config/app-config.ts'
import { appConfigProvider } from '#core/config/providers.ts'
import { notifierProvider } from '#core/state/notifier.ts'
import { provider } from '#core/state/providers.ts'
import { StoriesNotifier } from './stories-notifier.ts'
import { StoriesRepository } from './stories-repository.ts'
import { emptyStoriesFeed } from './story.ts'

export const storiesRepositoryProvider = provider(
  'storiesRepository',
  (ref) => new StoriesRepository(ref.watch(apiClientProvider), ref.watch(preferencesProvider)),
)

/** Empty while the server offers no stories. */
export const storiesFeedProvider = userDataProvider(
  'storiesFeed',
  async (ref) => {
    const isOffered = ref.watch(appConfigProvider, ({ value }) => isServiceAvailable(value, 'stories'))
    // An unoffered service gives the empty feed without any request.
    return isOffered ? ref.watch(storiesRepositoryProvider).fetchFeed() : emptyStoriesFeed
  },
  { keep: true, reloadOn: ['all'] },
)

/**
 * Until the feed has a value the notifier works on the empty one, so its ring state is 'none' and
 * not an error or a wait.
 */
export const storiesProvider = notifierProvider(
  'stories',
  (ref) =>
    new StoriesNotifier(
      ref.watch(storiesRepositoryProvider),
      ref.watch(storiesFeedProvider, ({ value }) => value) ?? emptyStoriesFeed,
    ),
  { keep: true },
)
