/*
 * A placeholder page for gaming products, typed by one of three kinds.
 */
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export type GamingKind = 'gift-cards' | 'top-ups' | 'subscriptions'

export const GamingProductsPage = placeholderPage<{ kind: GamingKind }>('محصولات بازی')
