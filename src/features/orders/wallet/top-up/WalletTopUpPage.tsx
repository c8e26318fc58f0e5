import { useCopyText } from '#app/theme/copy-text.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { WalletIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { LoadingSkeleton } from '#ui/status/LoadingSkeleton.tsx'
import { skeletonTopUpSettings } from '../sample-wallet.ts'
import { TopUpForm } from './TopUpForm.tsx'
import { TopUpNotifier } from './top-up-notifier.ts'

/** Puts money into the wallet. */
export function WalletTopUpPage({ amount }: { amount?: number | undefined }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const container = useContainer()
  const [{ settings, settingsError }, topUp] = useNotifier(() => new TopUpNotifier(container, amount))
  const openResult = (paymentId: string) => navigator.replaceTop(`/payments/${encodeURIComponent(paymentId)}`)

  const content = () => {
    if (settings?.enabled && settings.methods.length > 0) {
      return <TopUpForm topUp={topUp} settings={settings} onSubmit={() => void topUp.submit(openResult)} />
    }
    if (settings) return <EmptyState title={copyText('شارژ کیف پول فعلاً در دسترس نیست')} icon={WalletIcon} />
    if (settingsError !== undefined) return <ErrorStateView error={settingsError} />
    return (
      <LoadingSkeleton>
        <TopUpForm topUp={topUp} settings={skeletonTopUpSettings} onSubmit={() => {}} />
      </LoadingSkeleton>
    )
  }
  return (
    <PageFrame title={copyText('شارژ کیف پول')} maxWidth={820}>
      {content()}
    </PageFrame>
  )
}
