/*
 * Maps two paths to screens that load by dynamic import, and turns what stands in the address into
 * their props.
 */
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const LiveVoiceScreen = lazyPage(async () => (await import('./live/LiveVoiceScreen.tsx')).LiveVoiceScreen)
const AiChatScreen = lazyPage(async () => (await import('./screen/AiChatScreen.tsx')).AiChatScreen)

export const chatRoutes: Route[] = [
  { path: '/ai/live', build: (page) => <LiveVoiceScreen conversationId={queryText(page, 'conversation')} /> },
  {
    path: '/ai/chat/:id',
    // '/ai/chat/new' gives an undefined id and so a new conversation, while '/ai/chat/7' opens
    // '7'.
    build: (page) => (
      <AiChatScreen
        conversationId={page.params.id === 'new' ? undefined : page.params.id}
        firstPrompt={queryText(page, 'prompt')}
      />
    ),
  },
]
