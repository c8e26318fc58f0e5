import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerFinancePage = placeholderPage('امور مالی')
