import { handOffOf, type SharedFile } from '#core/navigation/hand-off.ts'
import { identityOf, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

interface AiToolProps {
  slug: string
  from?: string
  prefill?: string
  sharedUrl?: string
  sharedFile?: SharedFile
}

const AiHomePage = placeholderPage('هوش مصنوعی')
const AiAccountPage = placeholderPage('اعتبار و اشتراک')
const AiToolsCataloguePage = placeholderPage('ابزارهای هوش مصنوعی')
const AiToolPage = placeholderPage<AiToolProps>('ابزار هوش مصنوعی')

export const aiTab: Route = { path: '/ai', tab: 2, build: () => <AiHomePage /> }

/** To be listed after the tools that have a page of their own. */
export const aiHubRoutes: Route[] = [
  { path: '/ai/account', build: () => <AiAccountPage /> },
  { path: '/ai/tools', build: () => <AiToolsCataloguePage /> },
  {
    path: '/ai/tools/:slug',
    identity: (page) => identityOf(page.path, queryText(page, 'from'), page.extra),
    build: (page) => {
      const { prefill, sharedUrl, sharedFile } = handOffOf(page)
      return (
        <AiToolPage
          slug={page.params.slug!}
          from={queryText(page, 'from')}
          prefill={prefill}
          sharedUrl={sharedUrl}
          sharedFile={sharedFile}
        />
      )
    },
  },
]
