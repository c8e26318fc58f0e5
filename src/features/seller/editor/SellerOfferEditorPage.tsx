import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerOfferEditorPage = placeholderPage<{ offerId?: string }>('ویرایش آگهی')
