import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerApplicationScreen = placeholderPage('درخواست فروشندگی')
