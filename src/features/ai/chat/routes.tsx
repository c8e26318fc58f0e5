import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

interface AiChatProps {
  /** Without it a new conversation begins. */
  conversationId?: string
  firstPrompt?: string
}

const LiveVoicePage = placeholderPage<{ conversationId?: string }>('گفتوگوی زنده')
const AiChatScreen = placeholderPage<AiChatProps>('گفتوگو با هوش مصنوعی')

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
