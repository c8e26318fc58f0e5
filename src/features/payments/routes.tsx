import { lazyPage } from '#core/navigation/lazy-page.ts'
import { isQuery } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { PaymentResultPageProps } from './PaymentResultPage.tsx'

const PaymentResultPage = lazyPage(async () => (await import('./PaymentResultPage.tsx')).PaymentResultPage)

/** `orderLocation` leads on to the order that was paid. */
export const paymentRoutes = ({ orderLocation }: Pick<PaymentResultPageProps, 'orderLocation'>): Route[] => [
  {
    path: '/payments/:id',
    build: (page) => (
      <PaymentResultPage
        paymentId={page.params.id!}
        orderLocation={orderLocation}
        returnLabel={isQuery(page, 'back', 'video') ? copyText('بازگشت و ساخت ویدئو') : undefined}
      />
    ),
  },
]
