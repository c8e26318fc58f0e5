import { placeholderPage } from '#app/router/PlaceholderPage.tsx'
import { queryInteger } from '#app/router/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const WalletPage = placeholderPage('کیف پول')
const WalletTopUpPage = placeholderPage<{ amount?: number | undefined }>('افزایش موجودی')

export const walletRoutes: Route[] = [
  {
    path: '/wallet',
    build: () => <WalletPage />,
    children: [{ path: 'top-up', build: (page) => <WalletTopUpPage amount={queryInteger(page, 'amount')} /> }],
  },
]
