/*
 * Ties the paths of the gaming hub, Steam and PlayStation to their pages. Pages are reached
 * through dynamic imports, and the build functions turn path and query parameters into props, so
 * the pages get plain values and needn't read the address for them.
 */
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { choiceOf, isQuery, queryText } from '#core/navigation/page-parameters.ts'
import type { PageState, Route } from '#core/navigation/route-table.ts'

/**
 * The import stands inside a function, so the module is not requested until that function is
 * called. Importing a page statically here as well would put it back into the bundle of the
 * routes.
 */
const GamingHubPage = lazyPage(async () => (await import('./hub/GamingHubPage.tsx')).GamingHubPage)
const GamingSearchScreen = lazyPage(async () => (await import('./hub/GamingSearchScreen.tsx')).GamingSearchScreen)
const SteamChoicePage = lazyPage(async () => (await import('./hub/SteamChoicePage.tsx')).SteamChoicePage)
const GamingProductsPage = lazyPage(async () => (await import('./hub/GamingProductsPage.tsx')).GamingProductsPage)
const SteamStorePage = lazyPage(async () => (await import('./steam/SteamStorePage.tsx')).SteamStorePage)
const SteamWalletPage = lazyPage(async () => (await import('./steam/SteamWalletPage.tsx')).SteamWalletPage)
const SteamGamePage = lazyPage(async () => (await import('./steam/SteamGamePage.tsx')).SteamGamePage)
const PlayStationGamesPage = lazyPage(
  async () => (await import('./playstation/PlayStationGamesPage.tsx')).PlayStationGamesPage,
)
const PlayStationGamePage = lazyPage(
  async () => (await import('./playstation/PlayStationGamePage.tsx')).PlayStationGamePage,
)

/**
 * Makes "ps5" in the address match "PS5", the form that PlayStationGamesState compares with. Other
 * values pass through, and that state takes them as no platform; without the parameter this gives
 * undefined.
 */
const platformOf = (page: PageState) => queryText(page, 'platform')?.toUpperCase()

/** Below "/store". */
export const gameRoutes: Route[] = [
  {
    path: 'gaming',
    build: () => <GamingHubPage />,
    children: [
      {
        path: 'search',
        // The scope is limited to the four listed values, with "all" as the fallback, while the
        // query is passed on as it is read.
        build: (page) => (
          <GamingSearchScreen
            query={queryText(page, 'q')}
            scope={choiceOf(queryText(page, 'in'), ['all', 'steam', 'playstation', 'products'], 'all')}
          />
        ),
      },
      { path: 'steam-gift', build: () => <SteamChoicePage /> },
      {
        path: 'products/:kind',
        // The kind is part of the path but can be any text there, so it is held to the three known
        // ones, with gift cards as the fallback.
        build: ({ params }) => (
          <GamingProductsPage kind={choiceOf(params.kind, ['gift-cards', 'top-ups', 'subscriptions'], 'gift-cards')} />
        ),
      },
    ],
  },
  {
    path: 'steam',
    build: (page) => <SteamStorePage isGift={isQuery(page, 'mode', 'gift')} />,
    children: [
      { path: 'wallet', build: () => <SteamWalletPage /> },
      {
        path: 'games/:slug',
        // The slug is asserted because the path above declares it; renaming the parameter there
        // must be matched here, as the compiler won't notice.
        build: (page) => <SteamGamePage slug={page.params.slug!} tab={queryText(page, 'tab')} />,
      },
    ],
  },
  {
    path: 'playstation',
    // Both may be undefined when the address lacks them.
    build: (page) => <PlayStationGamesPage platform={platformOf(page)} query={queryText(page, 'q')} />,
    children: [
      {
        path: 'games/:slug',
        build: (page) => <PlayStationGamePage slug={page.params.slug!} platform={platformOf(page)} />,
      },
    ],
  },
]
