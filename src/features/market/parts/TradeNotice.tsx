import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedIn } from '#features/account/navigation.ts'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'

/** Tells signed-in users who may not buy here; guests hear of it once they have signed in. */
export function TradeNotice({ canTrade }: { canTrade: boolean }) {
  const copyText = useCopyText()
  const isSignedIn = useIsSignedIn()
  if (canTrade || !isSignedIn) return null
  return <CalloutCard tone="warning" message={copyText('خرید از بازار هنوز برای حساب شما فعال نشده است.')} />
}
