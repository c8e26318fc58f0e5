import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const DisputeScreen = placeholderPage<{ disputeId: string }>('پرونده اختلاف')
