import { queryInteger, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

const NumberServicesPage = placeholderPage<{ query?: string }>('شماره مجازی')
const NumberServicePage = placeholderPage<{ service: string; country?: number }>('خرید شمارهٔ مجازی')
const VirtualNumberPage = placeholderPage<{ numberId: string }>('شماره مجازی')

/** Below "/store". */
export const numberStoreRoutes: Route[] = [
  {
    path: 'virtual-numbers',
    build: (page) => <NumberServicesPage query={queryText(page, 'q')} />,
    children: [
      {
        path: ':service',
        build: (page) => <NumberServicePage service={page.params.service!} country={queryInteger(page, 'country')} />,
      },
    ],
  },
]

export const numberRoutes: Route[] = [
  { path: '/virtual-numbers/:id', build: ({ params }) => <VirtualNumberPage numberId={params.id!} /> },
]
