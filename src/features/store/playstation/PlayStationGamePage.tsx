/*
 * A placeholder page for one PlayStation game, with an optional platform.
 */
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export const PlayStationGamePage = placeholderPage<{ slug: string; platform?: string | undefined }>('بازی پلیاستیشن')
