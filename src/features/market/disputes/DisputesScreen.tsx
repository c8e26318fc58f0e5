import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const DisputesScreen = placeholderPage('پروندههای اختلاف')
