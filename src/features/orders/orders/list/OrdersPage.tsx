import { useIsSignedIn } from '#app/router/navigation.ts'
import { useCopyText } from '#app/theme/copy-text.ts'
import { sessionCounterProvider } from '#core/api/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { OrdersEmptyView } from './OrdersEmptyView.tsx'
import { OrdersList } from './OrdersList.tsx'

/** The orders tab. */
export function OrdersPage({ family }: { family?: string | undefined }) {
  const copyText = useCopyText()
  const isSignedIn = useIsSignedIn()
  const session = useWatch(sessionCounterProvider)
  // Another user finds neither the filters nor the counts of the one before.
  if (isSignedIn) return <OrdersList key={session} family={family} />
  return (
    <PageFrame title={copyText('سفارشها')}>
      <OrdersEmptyView isGuest />
    </PageFrame>
  )
}
