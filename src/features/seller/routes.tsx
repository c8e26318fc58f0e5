import type { Route } from '#core/navigation/route-table.ts'
import { conversationRoutes } from '#features/market/routes.tsx'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

const SellerPanelPage = placeholderPage('پنل فروشنده')
const SellerApplicationPage = placeholderPage('درخواست فروشندگی')
const SellerOffersPage = placeholderPage('آگهیهای من')
const SellerOfferPage = placeholderPage<{ offerId: string }>('آگهی')
const SellerOfferEditorPage = placeholderPage<{ offerId?: string }>('ویرایش آگهی')
const SellerOrdersPage = placeholderPage('سفارشهای مشتریان')
const SellerOrderPage = placeholderPage<{ orderId: string }>('سفارش مشتری')
const SellerFinancePage = placeholderPage('امور مالی')
const SellerReviewsPage = placeholderPage('نظر خریداران')
const SellerPriceOffersPage = placeholderPage('پیشنهادهای قیمت')
const SellerSettingsPage = placeholderPage('تنظیمات فروشگاه')
const SellerLevelPage = placeholderPage('سطح فروشندگی')

/** Below "/market". */
export const sellerRoute: Route = {
  path: 'seller',
  build: () => <SellerPanelPage />,
  children: [
    { path: 'start', build: () => <SellerApplicationPage /> },
    {
      path: 'offers',
      build: () => <SellerOffersPage />,
      children: [
        { path: 'new', build: () => <SellerOfferEditorPage /> },
        {
          path: ':id',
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
    { path: 'reviews', build: () => <SellerReviewsPage /> },
    { path: 'price-offers', build: () => <SellerPriceOffersPage /> },
    conversationRoutes(true),
    { path: 'settings', build: () => <SellerSettingsPage /> },
    { path: 'level', build: () => <SellerLevelPage /> },
  ],
}
