import { handOffOf } from '#app/router/hand-off.ts'
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'
import { identityOf, queryText } from '#app/router/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

interface PresentationToolProps {
  presentationId?: string
  runId?: string
  from?: string
  prefill?: string
}

const PresentationToolPage = placeholderPage<PresentationToolProps>('ساخت پاورپوینت')

export const presentationRoutes: Route[] = [
  {
    path: '/ai/tools/presentation-maker',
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
