import { placeholderPage } from '#app/router/PlaceholderPage.tsx'
import type { Route } from '#core/navigation/route-table.ts'

const SalesPage = placeholderPage('فروشهای من')
const SalePage = placeholderPage<{ saleId: string }>('جزئیات فروش')

export const saleRoutes: Route[] = [
  {
    path: '/account/sales',
    build: () => <SalesPage />,
    children: [{ path: ':id', build: ({ params }) => <SalePage saleId={params.id!} /> }],
  },
]
