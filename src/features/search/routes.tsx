import { lazyPage } from '#core/navigation/lazy-page.ts'
import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const GlobalSearchScreen = lazyPage(async () => (await import('./GlobalSearchScreen.tsx')).GlobalSearchScreen)

/** Below "/store". */
export const searchRoutes: Route[] = [
  { path: 'search', build: (page) => <GlobalSearchScreen query={queryText(page, 'q')} /> },
]
