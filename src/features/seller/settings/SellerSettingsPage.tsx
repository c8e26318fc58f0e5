import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerSettingsPage = placeholderPage('تنظیمات فروشگاه')
