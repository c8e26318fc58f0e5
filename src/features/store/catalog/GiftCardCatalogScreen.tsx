/*
 * A placeholder page with a fixed title, typed for optional query and type.
 */
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export const GiftCardCatalogScreen = placeholderPage<{ query?: string | undefined; type?: string | undefined }>(
  'گیفت کارت و اعتبار',
)
