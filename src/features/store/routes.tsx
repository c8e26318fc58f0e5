import { lazyPage, tabPage } from '#core/navigation/lazy-page.ts'
import { choiceOf, isQuery, queryText } from '#core/navigation/page-parameters.ts'
import type { PageState, Route } from '#core/navigation/route-table.ts'

const StoreHomeScreen = tabPage(async () => (await import('./home/StoreHomeScreen.tsx')).StoreHomeScreen)
const GiftCardCatalogScreen = lazyPage(
  async () => (await import('#features/catalog/GiftCardCatalogScreen.tsx')).GiftCardCatalogScreen,
)
const GiftCardProductPage = lazyPage(
  async () => (await import('#features/catalog/product/GiftCardProductPage.tsx')).GiftCardProductPage,
)
const GamingHubPage = lazyPage(async () => (await import('#features/games/hub/GamingHubPage.tsx')).GamingHubPage)
const GamingSearchScreen = lazyPage(
  async () => (await import('#features/games/hub/GamingSearchScreen.tsx')).GamingSearchScreen,
)
const SteamChoicePage = lazyPage(async () => (await import('#features/games/hub/SteamChoicePage.tsx')).SteamChoicePage)
const GamingProductsPage = lazyPage(
  async () => (await import('#features/games/hub/GamingProductsPage.tsx')).GamingProductsPage,
)
const SteamStorePage = lazyPage(async () => (await import('#features/games/steam/SteamStorePage.tsx')).SteamStorePage)
const SteamWalletPage = lazyPage(
  async () => (await import('#features/games/steam/SteamWalletPage.tsx')).SteamWalletPage,
)
const SteamGamePage = lazyPage(async () => (await import('#features/games/steam/SteamGamePage.tsx')).SteamGamePage)
const PlayStationGamesPage = lazyPage(
  async () => (await import('#features/games/playstation/PlayStationGamesPage.tsx')).PlayStationGamesPage,
)
const PlayStationGamePage = lazyPage(
  async () => (await import('#features/games/playstation/PlayStationGamePage.tsx')).PlayStationGamePage,
)

const platformOf = (page: PageState) => queryText(page, 'platform')?.toUpperCase()

/** Values for the fields that a product defines: "f.player=abc". */
const fieldPrefillOf = ({ query }: PageState) =>
  new Map([...query].filter(([key]) => key.startsWith('f.')).map(([key, value]) => [key.slice(2), value]))

export const storeTab = {
  path: '/store',
  tab: 1,
  build: () => <StoreHomeScreen />,
  children: [
    {
      path: 'gift-cards',
      build: (page) => <GiftCardCatalogScreen query={queryText(page, 'q')} type={queryText(page, 'type')} />,
      children: [
        {
          path: ':slug',
          build: (page) => (
            <GiftCardProductPage
              slug={page.params.slug!}
              direction={queryText(page, 'direction')}
              amount={queryText(page, 'amount')}
              variantId={queryText(page, 'variant')}
              fieldPrefill={fieldPrefillOf(page)}
              autoQuote={isQuery(page, 'quote', '1')}
            />
          ),
        },
      ],
    },
    {
      path: 'gaming',
      build: () => <GamingHubPage />,
      children: [
        {
          path: 'search',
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
          build: ({ params }) => (
            <GamingProductsPage
              kind={choiceOf(params.kind, ['gift-cards', 'top-ups', 'subscriptions'], 'gift-cards')}
            />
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
          build: (page) => <SteamGamePage slug={page.params.slug!} tab={queryText(page, 'tab')} />,
        },
      ],
    },
    {
      path: 'playstation',
      build: (page) => <PlayStationGamesPage platform={platformOf(page)} query={queryText(page, 'q')} />,
      children: [
        {
          path: 'games/:slug',
          build: (page) => <PlayStationGamePage slug={page.params.slug!} platform={platformOf(page)} />,
        },
      ],
    },
  ],
} satisfies Route
