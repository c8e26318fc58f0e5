import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerStorefrontScreen = placeholderPage<{ slug: string }>('فروشگاه فروشنده')
