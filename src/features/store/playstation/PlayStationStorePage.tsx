/*
 * A placeholder for the PlayStation store, with optional platform and query.
 */
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export const PlayStationStorePage = placeholderPage<{ platform?: string | undefined; query?: string | undefined }>(
  'بازیهای پلیاستیشن',
)
