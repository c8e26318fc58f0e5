import { lazyPage } from '#core/navigation/lazy-page.ts'
import { isQuery } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { copyText } from '#core/theme/copy-text.ts'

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
