/*
 * Makes a placeholder page that takes a slug and perhaps a tab.
 */
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export const SteamGamePage = placeholderPage<{ slug: string; tab?: string | undefined }>('بازی استیم')
