import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

const StoryViewerPage = placeholderPage<{ firstStory?: string }>('استوریها')

export const storyRoutes: Route[] = [
  { path: '/stories', build: (page) => <StoryViewerPage firstStory={queryText(page, 'id')} /> },
]
