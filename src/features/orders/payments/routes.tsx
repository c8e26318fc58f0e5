import { lazyPage } from '#app/router/lazy-page.ts'
import { isQuery } from '#app/router/page-parameters.ts'
import { copyText } from '#app/theme/copy-text.ts'
import type { Route } from '#core/navigation/route-table.ts'

const PaymentResultPage = lazyPage(async () => (await import('./PaymentResultPage.tsx')).PaymentResultPage)

export const paymentRoutes: Route[] = [
  {
    path: '/payments/:id',
    build: (page) => (
      <PaymentResultPage
        paymentId={page.params.id!}
        returnLabel={isQuery(page, 'back', 'video') ? copyText('بازگشت و ساخت ویدئو') : undefined}
      />
    ),
  },
]
