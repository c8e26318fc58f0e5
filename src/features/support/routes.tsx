/*
 * Maps the support paths to their screens, each imported on demand. The paths repeat those in
 * locations.ts, so both must change together.
 */
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import type { UnsentReply } from './locations.ts'

const SupportTicketsScreen = lazyPage(
  async () => (await import('./list/SupportTicketsScreen.tsx')).SupportTicketsScreen,
)
const NewTicketScreen = lazyPage(async () => (await import('./create/NewTicketScreen.tsx')).NewTicketScreen)
const TicketConversationScreen = lazyPage(
  async () => (await import('./conversation/TicketConversationScreen.tsx')).TicketConversationScreen,
)

export const supportRoutes: Route[] = [
  {
    path: '/support',
    build: () => <SupportTicketsScreen />,
    children: [
      {
        path: 'new',
        // The order comes from the query. An unsent reply holds files and a callback, which no
        // query could carry, so it travels as the page's extra; the cast relies on the sender
        // passing an UnsentReply.
        build: (page) => (
          <NewTicketScreen order={queryText(page, 'order')} unsent={page.extra as UnsentReply | undefined} />
        ),
      },
      { path: 'tickets/:id', build: ({ params }) => <TicketConversationScreen ticketId={params.id!} /> },
    ],
  },
]
