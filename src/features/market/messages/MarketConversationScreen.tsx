import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const MarketConversationScreen = placeholderPage<{ conversationId: string; isSeller: boolean }>('گفتوگو')
