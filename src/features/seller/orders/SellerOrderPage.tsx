import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerOrderPage = placeholderPage<{ orderId: string }>('سفارش مشتری')
