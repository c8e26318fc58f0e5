import { placeholderPage } from '#app/router/PlaceholderPage.tsx'
import { isQuery, queryInteger, queryText } from '#app/router/page-parameters.ts'
import { copyText } from '#app/theme/copy-text.ts'
import type { Route } from '#core/navigation/route-table.ts'

const OrdersPage = placeholderPage<{ family?: string | undefined }>('سفارشها')
const OrderDetailPage = placeholderPage<{ orderId: string; opensPayment: boolean }>('جزئیات سفارش')
const WalletPage = placeholderPage('کیف پول')
const WalletTopUpPage = placeholderPage<{ amount?: number | undefined }>('افزایش موجودی')
const PaymentResultPage = placeholderPage<{ paymentId: string; returnLabel?: string | undefined }>('نتیجهٔ پرداخت')
const InvitePage = placeholderPage<{ code: string }>('دعوت دوستان')
const ReferralPage = placeholderPage('دعوت دوستان')
const SalesPage = placeholderPage('فروشهای من')
const SalePage = placeholderPage<{ saleId: string }>('جزئیات فروش')

export const ordersTab: Route = {
  path: '/orders',
  tab: 3,
  build: (page) => <OrdersPage family={queryText(page, 'family')} />,
  children: [
    {
      path: ':id',
      build: (page) => <OrderDetailPage orderId={page.params.id!} opensPayment={isQuery(page, 'pay', '1')} />,
    },
  ],
}

export const orderRoutes: Route[] = [
  {
    path: '/wallet',
    build: () => <WalletPage />,
    children: [{ path: 'top-up', build: (page) => <WalletTopUpPage amount={queryInteger(page, 'amount')} /> }],
  },
  {
    path: '/payments/:id',
    build: (page) => (
      <PaymentResultPage
        paymentId={page.params.id!}
        returnLabel={isQuery(page, 'back', 'video') ? copyText('بازگشت و ساخت ویدئو') : undefined}
      />
    ),
  },
  { path: '/invite/:code', build: ({ params }) => <InvitePage code={params.code!} /> },
  { path: '/referral', build: () => <ReferralPage /> },
  {
    path: '/account/sales',
    build: () => <SalesPage />,
    children: [{ path: ':id', build: ({ params }) => <SalePage saleId={params.id!} /> }],
  },
]
