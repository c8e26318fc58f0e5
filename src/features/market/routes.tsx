/*
 * Builds the route tree of the market. The pages are wrapped as lazy imports, and values from the
 * path and the query are turned into props here. The seller's part comes from outside: its route
 * is mounted below `/market` and its entry is shown on the `me` page. The conversation routes are
 * a function of their own, so that they can be mounted once for each side of a sale.
 */
import type { ReactNode } from 'react'
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import type { Container } from '#core/state/container.ts'

/**
 * The `import()` stands inside a function, so the page's module is loaded when `lazyPage` calls it
 * and not together with this table. The named export is picked out of the module once it is there.
 * The pages below work the same way.
 */
const MarketHomeScreen = lazyPage(async () => (await import('./home/MarketHomeScreen.tsx')).MarketHomeScreen)
const MyMarketHubScreen = lazyPage(async () => (await import('./home/MyMarketHubScreen.tsx')).MyMarketHubScreen)
const MarketSearchScreen = lazyPage(async () => (await import('./search/MarketSearchScreen.tsx')).MarketSearchScreen)
const MarketProductPage = lazyPage(async () => (await import('./product/MarketProductPage.tsx')).MarketProductPage)
const SellerStorefrontScreen = lazyPage(
  async () => (await import('./storefront/SellerStorefrontScreen.tsx')).SellerStorefrontScreen,
)
const MarketOrdersScreen = lazyPage(async () => (await import('./orders/MarketOrdersScreen.tsx')).MarketOrdersScreen)
const MarketOrderScreen = lazyPage(async () => (await import('./orders/MarketOrderScreen.tsx')).MarketOrderScreen)
const DisputesScreen = lazyPage(async () => (await import('./disputes/DisputesScreen.tsx')).DisputesScreen)
const DisputeScreen = lazyPage(async () => (await import('./disputes/DisputeScreen.tsx')).DisputeScreen)
const MarketConversationsScreen = lazyPage(
  async () => (await import('./messages/MarketConversationsScreen.tsx')).MarketConversationsScreen,
)
const MarketConversationScreen = lazyPage(
  async () => (await import('./messages/MarketConversationScreen.tsx')).MarketConversationScreen,
)
const WishlistScreen = lazyPage(async () => (await import('./saved/WishlistScreen.tsx')).WishlistScreen)
const AlertsScreen = lazyPage(async () => (await import('./saved/AlertsScreen.tsx')).AlertsScreen)
const MarketPriceOffersPage = lazyPage(
  async () => (await import('./offers/MarketPriceOffersPage.tsx')).MarketPriceOffersPage,
)

/** Both sides of a sale read their conversations on the same two pages. */
export const conversationRoutes = (isSeller: boolean, onLeave?: (container: Container) => void): Route => ({
  path: 'messages',
  // The list is told just the side; `onLeave` goes to the single conversation alone.
  build: () => <MarketConversationsScreen isSeller={isSeller} />,
  children: [
    {
      path: ':id',
      // The `!` relies on the `:id` segment of this path. Were the segment renamed without this
      // line, the page would get undefined and the type checker would not notice.
      build: ({ params }) => (
        <MarketConversationScreen conversationId={params.id!} isSeller={isSeller} onLeave={onLeave} />
      ),
    },
  ],
})

/**
 * What `marketRoute` needs from the seller centre. Taking it as an argument spares this module an
 * import of that code, which itself builds on the market.
 */
interface SellerCentre {
  readonly sellerRoute: Route
  /** The way into it from the user's own page of the market. */
  readonly renderSellerEntry: () => ReactNode
}

/** The seller centre builds on the market, so it is handed in. */
export const marketRoute = ({ sellerRoute, renderSellerEntry }: SellerCentre): Route => ({
  path: '/market',
  build: () => <MarketHomeScreen />,
  children: [
    {
      path: 'search',
      // An address such as `/market/search?q=steam&sort=cheapest` gives the query "steam" and the
      // sort "cheapest". These are starting values: the page keeps later changes in its own state.
      build: (page) => (
        <MarketSearchScreen
          query={queryText(page, 'q')}
          category={queryText(page, 'category')}
          brand={queryText(page, 'brand')}
          sort={queryText(page, 'sort')}
        />
      ),
    },
    { path: 'products/:slug', build: ({ params }) => <MarketProductPage slug={params.slug!} /> },
    { path: 'sellers/:slug', build: ({ params }) => <SellerStorefrontScreen slug={params.slug!} /> },
    { path: 'me', build: () => <MyMarketHubScreen sellerEntry={renderSellerEntry()} /> },
    {
      path: 'orders',
      // The paths nest, so `/market/orders/17` leads to the child with the `orderId` "17", passed
      // on as text.
      build: () => <MarketOrdersScreen />,
      children: [{ path: ':id', build: ({ params }) => <MarketOrderScreen orderId={params.id!} /> }],
    },
    {
      path: 'disputes',
      build: () => <DisputesScreen />,
      children: [{ path: ':id', build: ({ params }) => <DisputeScreen disputeId={params.id!} /> }],
    },
    conversationRoutes(false),
    { path: 'wishlist', build: () => <WishlistScreen /> },
    { path: 'alerts', build: () => <AlertsScreen /> },
    { path: 'price-offers', build: () => <MarketPriceOffersPage /> },
    sellerRoute,
  ],
})
