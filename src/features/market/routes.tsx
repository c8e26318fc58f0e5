import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

interface MarketSearchProps {
  query?: string
  category?: string
  brand?: string
  sort?: string
}

const MarketHomePage = placeholderPage('بازار')
const MarketSearchScreen = placeholderPage<MarketSearchProps>('جستوجو در بازار')
const MarketProductPage = placeholderPage<{ slug: string }>('محصول بازار')
const SellerStorefrontPage = placeholderPage<{ slug: string }>('فروشگاه فروشنده')
const MarketMePage = placeholderPage('بازار من')
const MarketOrdersPage = placeholderPage('خریدهای بازار')
const MarketOrderPage = placeholderPage<{ orderId: string }>('سفارش بازار')
const MarketDisputesPage = placeholderPage('پروندههای اختلاف')
const MarketDisputePage = placeholderPage<{ disputeId: string }>('پرونده اختلاف')
const MarketConversationsPage = placeholderPage<{ isSeller: boolean }>('گفتوگوها')
const MarketConversationPage = placeholderPage<{ conversationId: string; isSeller: boolean }>('گفتوگو')
const MarketWishlistPage = placeholderPage('علاقهمندیها')
const MarketAlertsPage = placeholderPage('هشدارها')
const MarketPriceOffersPage = placeholderPage('پیشنهادهای قیمت')

/** Both sides of a sale read their conversations on the same two pages. */
export const conversationRoutes = (isSeller: boolean): Route => ({
  path: 'messages',
  build: () => <MarketConversationsPage isSeller={isSeller} />,
  children: [
    {
      path: ':id',
      build: ({ params }) => <MarketConversationPage conversationId={params.id!} isSeller={isSeller} />,
    },
  ],
})

export const marketRoute = {
  path: '/market',
  build: () => <MarketHomePage />,
  children: [
    {
      path: 'search',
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
    { path: 'sellers/:slug', build: ({ params }) => <SellerStorefrontPage slug={params.slug!} /> },
    { path: 'me', build: () => <MarketMePage /> },
    {
      path: 'orders',
      build: () => <MarketOrdersPage />,
      children: [{ path: ':id', build: ({ params }) => <MarketOrderPage orderId={params.id!} /> }],
    },
    {
      path: 'disputes',
      build: () => <MarketDisputesPage />,
      children: [{ path: ':id', build: ({ params }) => <MarketDisputePage disputeId={params.id!} /> }],
    },
    conversationRoutes(false),
    { path: 'wishlist', build: () => <MarketWishlistPage /> },
    { path: 'alerts', build: () => <MarketAlertsPage /> },
    { path: 'price-offers', build: () => <MarketPriceOffersPage /> },
  ],
} satisfies Route
