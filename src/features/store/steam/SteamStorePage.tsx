/*
 * Makes a placeholder page that is told whether it isGift.
 */
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export const SteamStorePage = placeholderPage<{ isGift: boolean }>('فروشگاه استیم')
