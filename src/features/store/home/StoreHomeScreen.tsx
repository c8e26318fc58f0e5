/*
 * A placeholder page that carries the store's title and nothing else.
 */
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export const StoreHomeScreen = placeholderPage('فروشگاه')
