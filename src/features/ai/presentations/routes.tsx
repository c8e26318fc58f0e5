import { handOffOf } from '#core/navigation/hand-off.ts'
import { identityOf, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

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
