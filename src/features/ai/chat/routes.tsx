import { lazyPage } from '#core/navigation/lazy-page.ts'
import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

const LiveVoicePage = placeholderPage<{ conversationId?: string }>('گفت‌وگوی زنده')
const AiChatScreen = lazyPage(async () => (await import('./screen/AiChatScreen.tsx')).AiChatScreen)

export const chatRoutes: Route[] = [
  { path: '/ai/live', build: (page) => <LiveVoicePage conversationId={queryText(page, 'conversation')} /> },
  {
    path: '/ai/chat/:id',
    build: (page) => (
      <AiChatScreen
        conversationId={page.params.id === 'new' ? undefined : page.params.id}
        firstPrompt={queryText(page, 'prompt')}
      />
    ),
  },
]
