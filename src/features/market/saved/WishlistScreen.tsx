import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const WishlistScreen = placeholderPage('علاقهمندیها')
