import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerOfferPage = placeholderPage<{ offerId: string }>('آگهی')
