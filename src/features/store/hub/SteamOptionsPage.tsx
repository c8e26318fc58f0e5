/*
 * A placeholder page with a fixed title that takes no parameters.
 */
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export const SteamOptionsPage = placeholderPage('گیفت استیم')
