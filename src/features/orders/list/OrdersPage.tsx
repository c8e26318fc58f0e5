import { PerSession } from '#core/api/session/PerSession.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedIn } from '#features/account/navigation.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { OrdersEmptyView } from './OrdersEmptyView.tsx'
import { OrdersList } from './OrdersList.tsx'

/** The orders tab. */
export function OrdersPage({ family }: { family?: string }) {
  const copyText = useCopyText()
  const isSignedIn = useIsSignedIn()
  if (isSignedIn) {
    return (
      <PerSession>
        <OrdersList family={family} />
      </PerSession>
    )
  }
  return (
    <PageFrame title={copyText('سفارش‌ها')}>
      <OrdersEmptyView isGuest />
    </PageFrame>
  )
}
