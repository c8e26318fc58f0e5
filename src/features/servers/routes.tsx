import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

const VpsPlansPage = placeholderPage('سرور مجازی')
const VpsPlanPage = placeholderPage<{ plan: string }>('خرید سرور مجازی')
const MyServersPage = placeholderPage('سرورهای من')
const VpsServicePage = placeholderPage<{ serviceId: string }>('سرور مجازی')

/** Below "/store". */
export const serverStoreRoutes: Route[] = [
  {
    path: 'vps',
    build: () => <VpsPlansPage />,
    children: [{ path: ':plan', build: ({ params }) => <VpsPlanPage plan={params.plan!} /> }],
  },
]

export const serverRoutes: Route[] = [
  {
    path: '/vps/services',
    build: () => <MyServersPage />,
    children: [{ path: ':id', build: ({ params }) => <VpsServicePage serviceId={params.id!} /> }],
  },
]
