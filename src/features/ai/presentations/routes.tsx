/*
 * Adds the presentation maker's path to the routes and turns the page's query and hand-off into
 * the props of a tool page that is loaded on demand.
 */
import { handOffOf } from '#core/navigation/hand-off.ts'
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { identityOf, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const PresentationToolPage = lazyPage(async () => (await import('./PresentationToolPage.tsx')).PresentationToolPage)

export const presentationRoutes: Route[] = [
  {
    path: '/ai/tools/presentation-maker',
    // Takes the same three query values that build passes on, and the page's extra besides.
    identity: (page) => identityOf(queryText(page, 'p'), queryText(page, 'run'), queryText(page, 'from'), page.extra),
    build: (page) => (
      <PresentationToolPage
        presentationId={queryText(page, 'p')}
        runId={queryText(page, 'run')}
        from={queryText(page, 'from')}
        prefill={handOffOf(page).prefill}
      />
    ),
  },
]
