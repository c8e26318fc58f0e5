import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerOrdersPage = placeholderPage('سفارشهای مشتریان')
