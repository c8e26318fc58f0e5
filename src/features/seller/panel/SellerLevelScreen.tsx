import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerLevelScreen = placeholderPage('سطح فروشندگی')
