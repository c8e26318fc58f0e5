import { lazyPage } from '#core/navigation/lazy-page.ts'
import { identityOf, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const StoryViewer = lazyPage(async () => (await import('./viewer/StoryViewer.tsx')).StoryViewer)

export const storyRoutes: Route[] = [
  {
    path: '/stories',
    // A link begins anew where the viewer is open already and has moved on.
    identity: () => identityOf({}),
    build: (page) => <StoryViewer firstStory={queryText(page, 'id')} />,
  },
]
