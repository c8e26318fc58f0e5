import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { accountRoutes, accountTab } from '#features/account/routes.tsx'
import { careerRoutes } from '#features/ai/career/routes.tsx'
import { chatRoutes } from '#features/ai/chat/routes.tsx'
import { aiTab, aiToolRoute } from '#features/ai/home/routes.tsx'
import { aiHubRoutes } from '#features/ai/hub/routes.tsx'
import { learningRoutes } from '#features/ai/learning/routes.tsx'
import { marketingRoutes } from '#features/ai/marketing/routes.tsx'
import { mediaRoutes } from '#features/ai/media/routes.tsx'
import { presentationRoutes } from '#features/ai/presentations/routes.tsx'
import { voiceRoutes } from '#features/ai/voice/routes.tsx'
import { writingRoutes } from '#features/ai/writing/routes.tsx'
import { catalogRoutes } from '#features/catalog/routes.tsx'
import { gameRoutes } from '#features/games/routes.tsx'
import { homeTab } from '#features/home/routes.tsx'
import { marketRoute } from '#features/market/routes.tsx'
import { notificationRoutes } from '#features/notifications/routes.tsx'
import { numberRoutes, numberStoreRoutes } from '#features/numbers/routes.tsx'
import { orderLocation } from '#features/orders/locations.ts'
import { BoughtByPayment, ordersTab } from '#features/orders/routes.tsx'
import { paymentRoutes } from '#features/payments/routes.tsx'
import { referralRoutes } from '#features/referral/routes.tsx'
import { saleRoutes } from '#features/sales/routes.tsx'
import { searchRoutes } from '#features/search/routes.tsx'
import { SellerEntryCard, sellerRoute } from '#features/seller/routes.tsx'
import { ServerOfOrder, serverRoutes, serverStoreRoutes } from '#features/servers/routes.tsx'
import { settingsRoutes } from '#features/settings/routes.tsx'
import { storeTab } from '#features/store/routes.tsx'
import { storyRoutes } from '#features/stories/routes.tsx'
import { supportRoutes } from '#features/support/routes.tsx'
import { topUpLocation } from '#features/wallet/locations.ts'
import { walletRoutes } from '#features/wallet/routes.tsx'

const NotFoundPage = lazyPage(async () => (await import('./NotFoundPage.tsx')).NotFoundPage)

/** Every location of the application. The first route that matches counts, so fixed paths come before variable ones. */
export const routes: Route[] = [
  homeTab,
  {
    ...storeTab,
    children: [...searchRoutes, ...catalogRoutes, ...gameRoutes, ...numberStoreRoutes, ...serverStoreRoutes],
  },
  aiTab,
  ordersTab({ renderServer: (serverId) => <ServerOfOrder serviceId={serverId} embedded /> }),
  accountTab,
  ...accountRoutes,
  ...walletRoutes,
  ...paymentRoutes({ orderLocation, topUpLocation, renderBought: (orderId) => <BoughtByPayment orderId={orderId} /> }),
  ...referralRoutes,
  ...saleRoutes,
  ...settingsRoutes,
  ...numberRoutes,
  ...serverRoutes,
  ...presentationRoutes,
  ...writingRoutes,
  ...marketingRoutes,
  ...voiceRoutes,
  ...careerRoutes,
  ...learningRoutes,
  ...mediaRoutes,
  aiToolRoute,
  ...aiHubRoutes,
  ...chatRoutes,
  ...supportRoutes,
  ...notificationRoutes,
  ...storyRoutes,
  marketRoute({ sellerRoute, renderSellerEntry: () => <SellerEntryCard /> }),
]

export const notFound = () => <NotFoundPage />
