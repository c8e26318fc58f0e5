import { handOffOf } from '#core/navigation/hand-off.ts'
import { earlyPage, lazyPage } from '#core/navigation/lazy-page.ts'
import { identityOf, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

// What opens the chat and every studio, and so stands above them all.

const AiHomeScreen = earlyPage(async () => (await import('./AiHomeScreen.tsx')).AiHomeScreen)
const AiToolPage = lazyPage(async () => (await import('./tool-page/AiToolPage.tsx')).AiToolPage)

export const aiTab: Route = { path: '/ai', tab: 2, build: () => <AiHomeScreen /> }

/** To be listed after the tools that have a page of their own. */
export const aiToolRoute: Route = {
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
}
