import { earlyPage, lazyPage } from '#core/navigation/lazy-page.ts'
import { identityOf, isQuery, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import type { OrderDetailPageProps } from './detail/OrderDetailPage.tsx'

const OrdersPage = earlyPage(async () => (await import('./list/OrdersPage.tsx')).OrdersPage)
const OrderDetailPage = lazyPage(async () => (await import('./detail/OrderDetailPage.tsx')).OrderDetailPage)

/** For the result of a payment, which shows without it too where the network is too bad for more. */
export const BoughtByPayment = lazyPage<{ orderId: string }>(() =>
  import('./BoughtAction.tsx').then(
    ({ BoughtAction }) => BoughtAction,
    () => () => null,
  ),
)

export const ordersTab = ({ renderServer }: Pick<OrderDetailPageProps, 'renderServer'>): Route => ({
  path: '/orders',
  tab: 3,
  identity: (page) => identityOf(queryText(page, 'family')),
  build: (page) => <OrdersPage family={queryText(page, 'family')} />,
  children: [
    {
      path: ':id',
      build: (page) => (
        <OrderDetailPage
          orderId={page.params.id!}
          opensPayment={isQuery(page, 'pay', '1')}
          renderServer={renderServer}
        />
      ),
    },
  ],
})
