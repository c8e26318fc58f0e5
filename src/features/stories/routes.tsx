import { lazyPage } from '#core/navigation/lazy-page.ts'
import { identityOf, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const StoryViewer = lazyPage(async () => (await import('./viewer/StoryViewer.tsx')).StoryViewer)

export const storyRoutes: Route[] = [
  {
    path: '/stories',
    identity: (page) => identityOf(queryText(page, 'id')),
    build: (page) => <StoryViewer firstStory={queryText(page, 'id')} />,
  },
]
