import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

const SupportPage = placeholderPage('پشتیبانی')
const NewTicketScreen = placeholderPage<{ order?: string }>('تیکت جدید')
const TicketPage = placeholderPage<{ ticketId: string }>('تیکت پشتیبانی')

export const supportRoutes: Route[] = [
  {
    path: '/support',
    build: () => <SupportPage />,
    children: [
      { path: 'new', build: (page) => <NewTicketScreen order={queryText(page, 'order')} /> },
      { path: 'tickets/:id', build: ({ params }) => <TicketPage ticketId={params.id!} /> },
    ],
  },
]
