import type { Route } from '#core/navigation/route-table.ts'
import { paymentRoutes } from './payments/routes.tsx'
import { referralRoutes } from './referral/routes.tsx'
import { saleRoutes } from './sales/routes.tsx'
import { walletRoutes } from './wallet/routes.tsx'

export { ordersTab } from './orders/routes.tsx'

export const orderRoutes: Route[] = [...walletRoutes, ...paymentRoutes, ...referralRoutes, ...saleRoutes]
