import { lazyPage } from '#core/navigation/lazy-page.ts'
import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { accountRoutes, accountTab } from '#features/account/routes.tsx'
import { careerRoutes } from '#features/ai/career/routes.tsx'
import { chatRoutes } from '#features/ai/chat/routes.tsx'
import { aiHubRoutes, aiTab } from '#features/ai/hub/routes.tsx'
import { learningRoutes } from '#features/ai/learning/routes.tsx'
import { marketingRoutes } from '#features/ai/marketing/routes.tsx'
import { mediaRoutes } from '#features/ai/media/routes.tsx'
import { presentationRoutes } from '#features/ai/presentations/routes.tsx'
import { voiceRoutes } from '#features/ai/voice/routes.tsx'
import { writingRoutes } from '#features/ai/writing/routes.tsx'
import { HomeScreen } from '#features/home/HomeScreen.tsx'
import { marketRoute } from '#features/market/routes.tsx'
import { ordersTab } from '#features/orders/routes.tsx'
import { paymentRoutes } from '#features/payments/routes.tsx'
import { referralRoutes } from '#features/referral/routes.tsx'
import { saleRoutes } from '#features/sales/routes.tsx'
import { sellerRoute } from '#features/seller/routes.tsx'
import { serviceRoutes, serviceStoreRoutes } from '#features/services/routes.tsx'
import { storeTab } from '#features/store/routes.tsx'
import { supportRoutes } from '#features/support/routes.tsx'
import { walletRoutes } from '#features/wallet/routes.tsx'

const GlobalSearchScreen = lazyPage(
  async () => (await import('#features/search/GlobalSearchScreen.tsx')).GlobalSearchScreen,
)
const SettingsScreen = lazyPage(async () => (await import('#features/settings/SettingsScreen.tsx')).SettingsScreen)
const NotFoundPage = lazyPage(async () => (await import('./NotFoundPage.tsx')).NotFoundPage)

const searchRoute: Route = {
  path: 'search',
  build: (page) => <GlobalSearchScreen query={queryText(page, 'q')} />,
}

/** Every location of the application. The first route that matches counts, so fixed paths come before variable ones. */
export const routes: Route[] = [
  { path: '/home', tab: 0, build: () => <HomeScreen /> },
  { ...storeTab, children: [searchRoute, ...storeTab.children, ...serviceStoreRoutes] },
  aiTab,
  ordersTab,
  accountTab,
  ...accountRoutes,
  ...walletRoutes,
  ...paymentRoutes,
  ...referralRoutes,
  ...saleRoutes,
  { path: '/settings', build: () => <SettingsScreen /> },
  ...serviceRoutes,
  ...presentationRoutes,
  ...writingRoutes,
  ...marketingRoutes,
  ...voiceRoutes,
  ...careerRoutes,
  ...learningRoutes,
  ...mediaRoutes,
  ...aiHubRoutes,
  ...chatRoutes,
  ...supportRoutes,
  { ...marketRoute, children: [...marketRoute.children, sellerRoute] },
]

export const notFound = () => <NotFoundPage />
