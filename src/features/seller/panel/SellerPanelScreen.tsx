import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerPanelScreen = placeholderPage('پنل فروشنده')
