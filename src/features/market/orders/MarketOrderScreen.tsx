import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const MarketOrderScreen = placeholderPage<{ orderId: string }>('سفارش بازار')
