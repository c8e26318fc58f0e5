/*
 * Makes a placeholder page that needs nothing but its title.
 */
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export const SteamWalletTopUpPage = placeholderPage('شارژ مستقیم کیف پول استیم')
