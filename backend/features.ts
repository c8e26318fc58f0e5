import type { Feature } from '#backend/parts.ts'
import { accountRoutes } from './account/account-routes.ts'
import { authRoutes } from './account/auth-routes.ts'
import { aiRoutes } from './ai/ai-routes.ts'
import { catalogRoutes } from './catalog/catalog-routes.ts'
import { configRoutes } from './config/config-routes.ts'
import { navigationRoutes } from './games/navigation-routes.ts'
import { playStationRoutes } from './games/playstation-routes.ts'
import { steamRoutes } from './games/steam-routes.ts'
import { steamWalletRoutes } from './games/steam-wallet-routes.ts'
import { homeRoutes } from './home/home-routes.ts'
import { marketRoutes } from './market/market-routes.ts'
import { notificationRoutes } from './notifications/notification-routes.ts'
import { numberRoutes } from './numbers/number-routes.ts'
import { orderRoutes } from './orders/order-routes.ts'
import { paymentRoutes } from './payments/payment-routes.ts'
import { referralRoutes } from './referral/referral-routes.ts'
import { saleRoutes } from './sales/sale-routes.ts'
import { searchRoutes } from './search/search-routes.ts'
import { sellerRoutes } from './seller/seller-routes.ts'
import { serverRoutes } from './servers/server-routes.ts'
import { storyRoutes } from './stories/story-routes.ts'
import { supportRoutes } from './support/support-routes.ts'
import { telemetryRoutes } from './telemetry/telemetry-routes.ts'
import { walletRoutes } from './wallet/wallet-routes.ts'

/** Every feature's calls. Where two paths could match, the first one does. */
export const features: Feature[] = [
  authRoutes, //
  accountRoutes,
  configRoutes,
  homeRoutes,
  searchRoutes,
  catalogRoutes,
  navigationRoutes,
  playStationRoutes,
  steamRoutes,
  steamWalletRoutes,
  orderRoutes,
  numberRoutes,
  paymentRoutes,
  walletRoutes,
  referralRoutes,
  saleRoutes,
  serverRoutes,
  supportRoutes,
  marketRoutes,
  sellerRoutes,
  telemetryRoutes,
  aiRoutes,
  storyRoutes,
  notificationRoutes,
]
