import { lazyPage } from '#core/navigation/lazy-page.ts'
import { queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { PaymentResultPageProps } from './PaymentResultPage.tsx'

const PaymentResultPage = lazyPage(async () => (await import('./PaymentResultPage.tsx')).PaymentResultPage)

/** What waits for a payment, as the page says it that leads back there. */
const returnLabels = new Map([
  ['video', 'بازگشت و ساخت ویدئو'],
  ['tool', 'بازگشت و ادامه'],
])

/** These lead on to what was paid, and to what came of it. */
type WaysOn = Pick<PaymentResultPageProps, 'orderLocation' | 'topUpLocation' | 'renderBought'>

export const paymentRoutes = (waysOn: WaysOn): Route[] => [
  {
    path: '/payments/:id',
    build: (page) => {
      const label = returnLabels.get(queryText(page, 'back') ?? '')
      return <PaymentResultPage paymentId={page.params.id!} {...waysOn} returnLabel={label && copyText(label)} />
    },
  },
]
