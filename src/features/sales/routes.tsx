import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { Route } from '#core/navigation/route-table.ts'

const SalesListPage = lazyPage(async () => (await import('./list/SalesListPage.tsx')).SalesListPage)
const SaleDetailPage = lazyPage(async () => (await import('./detail/SaleDetailPage.tsx')).SaleDetailPage)

export const saleRoutes: Route[] = [
  {
    path: '/account/sales',
    build: () => <SalesListPage />,
    children: [{ path: ':id', build: ({ params }) => <SaleDetailPage saleId={params.id!} /> }],
  },
]
