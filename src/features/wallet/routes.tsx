import { lazyPage } from '#core/navigation/lazy-page.ts'
import { queryInteger, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const WalletPage = lazyPage(async () => (await import('./WalletPage.tsx')).WalletPage)
const WalletTopUpPage = lazyPage(async () => (await import('./top-up/WalletTopUpPage.tsx')).WalletTopUpPage)

export const walletRoutes: Route[] = [
  {
    path: '/wallet',
    build: () => <WalletPage />,
    children: [
      {
        path: 'top-up',
        build: (page) => (
          <WalletTopUpPage amount={queryInteger(page, 'amount')} paymentId={queryText(page, 'payment')} />
        ),
      },
    ],
  },
]
