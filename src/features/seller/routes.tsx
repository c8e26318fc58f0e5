/*
 * Lays out the seller's routes as a tree below the market. Each screen is wrapped in lazyPage with
 * a function that imports its module, so building this table loads none of them. Ids go from the
 * ":id" segments of the path into the pages as props. The conversation routes come from the market
 * feature and get a callback that imports the hub repository only when it runs.
 */
import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { conversationRoutes } from '#features/market/routes.tsx'

/**
 * import() resolves to the whole module, so the named export is picked out of it. A static import
 * of a screen here would load it together with the table and undo the split.
 */
const SellerPanelScreen = lazyPage(async () => (await import('./panel/SellerPanelScreen.tsx')).SellerPanelScreen)
const SellerApplicationScreen = lazyPage(
  async () => (await import('./application/SellerApplicationScreen.tsx')).SellerApplicationScreen,
)
const SellerOffersPage = lazyPage(async () => (await import('./offers/SellerOffersPage.tsx')).SellerOffersPage)
const SellerOfferPage = lazyPage(async () => (await import('./offers/SellerOfferPage.tsx')).SellerOfferPage)
/**
 * Stands behind two routes: "offers/new" gives it no offerId, "offers/:id/edit" gives it the one
 * from the path.
 */
const SellerOfferEditorPage = lazyPage(
  async () => (await import('./editor/SellerOfferEditorPage.tsx')).SellerOfferEditorPage,
)
const SellerOrdersPage = lazyPage(async () => (await import('./orders/SellerOrdersPage.tsx')).SellerOrdersPage)
const SellerOrderPage = lazyPage(async () => (await import('./orders/SellerOrderPage.tsx')).SellerOrderPage)
const SellerFinancePage = lazyPage(async () => (await import('./finance/SellerFinancePage.tsx')).SellerFinancePage)
const SellerReviewsScreen = lazyPage(
  async () => (await import('./replies/SellerReviewsScreen.tsx')).SellerReviewsScreen,
)
const SellerPriceOffersPage = lazyPage(
  async () => (await import('./replies/SellerPriceOffersPage.tsx')).SellerPriceOffersPage,
)
const SellerSettingsPage = lazyPage(async () => (await import('./settings/SellerSettingsPage.tsx')).SellerSettingsPage)
const SellerLevelScreen = lazyPage(async () => (await import('./panel/SellerLevelScreen.tsx')).SellerLevelScreen)

/** Below "/market". */
export const sellerRoute: Route = {
  path: 'seller',
  build: () => <SellerPanelScreen />,
  children: [
    { path: 'start', build: () => <SellerApplicationScreen /> },
    {
      path: 'offers',
      // Keep "new" ahead of ":id": a matcher that takes the first fit would otherwise open
      // "offers/new" as the offer whose id is "new".
      build: () => <SellerOffersPage />,
      children: [
        { path: 'new', build: () => <SellerOfferEditorPage /> },
        {
          path: ':id',
          // The assertion rests on the segment being called ":id"; renaming one without the other
          // would hand the page undefined. The edit route has no id segment of its own and reads
          // that of its parent.
          build: ({ params }) => <SellerOfferPage offerId={params.id!} />,
          children: [{ path: 'edit', build: ({ params }) => <SellerOfferEditorPage offerId={params.id!} /> }],
        },
      ],
    },
    {
      path: 'orders',
      build: () => <SellerOrdersPage />,
      children: [{ path: ':id', build: ({ params }) => <SellerOrderPage orderId={params.id!} /> }],
    },
    { path: 'finance', build: () => <SellerFinancePage /> },
    { path: 'reviews', build: () => <SellerReviewsScreen /> },
    { path: 'price-offers', build: () => <SellerPriceOffersPage /> },
    conversationRoutes(true, async (container) =>
      (await import('./panel/hub-repository.ts')).invalidateSellerHub(container),
    ),
    { path: 'settings', build: () => <SellerSettingsPage /> },
    { path: 'level', build: () => <SellerLevelScreen /> },
  ],
}

/** For the user's own page of the market. */
export const SellerEntryCard = lazyPage(async () => (await import('./panel/SellerEntryCard.tsx')).SellerEntryCard)
