import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const MarketConversationsScreen = placeholderPage<{ isSeller: boolean }>('گفتوگوها')
