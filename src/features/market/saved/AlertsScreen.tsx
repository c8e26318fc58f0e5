import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const AlertsScreen = placeholderPage('هشدارها')
