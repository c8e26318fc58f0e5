import { useEffect, useState } from 'react'
import { PerSession } from '#core/api/session/PerSession.tsx'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { paymentLocation } from '#features/payments/locations.ts'
import { pendingPaymentsProvider } from '#features/payments/pending-payments.ts'
import { WalletIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { LoadingSkeleton } from '#ui/status/LoadingSkeleton.tsx'
import { skeletonTopUpSettings } from '../sample-wallet.ts'
import { ConfirmingTopUpFirst } from './ConfirmingTopUpFirst.tsx'
import { TopUpFooter, TopUpForm } from './TopUpForm.tsx'
import { TopUpState } from './top-up-state.ts'

interface WalletTopUpPageProps {
  /** In tomans, to begin with. */
  amount?: number
  /** Made here before the phone ended the application: its result shows in place of another top-up. */
  paymentId?: string
}

/** Puts money into the wallet. */
export function WalletTopUpPage({ amount, paymentId }: WalletTopUpPageProps) {
  const navigator = useNavigator()
  const [leftPayment] = useState(paymentId)
  useEffect(() => {
    if (leftPayment !== undefined) navigator.replaceTop(paymentLocation(leftPayment))
  }, [navigator, leftPayment])
  if (leftPayment !== undefined) return null
  return (
    <PerSession>
      <TopUpInTurn amount={amount} />
    </PerSession>
  )
}

function TopUpInTurn({ amount }: Pick<WalletTopUpPageProps, 'amount'>) {
  const container = useContainer()
  const [isFirst, setIsFirst] = useState(() => container.read(pendingPaymentsProvider).topUps.length === 0)
  const [goesOn, setGoesOn] = useState(false)
  if (isFirst || goesOn) return <TopUp amount={amount} onEarlier={() => setIsFirst(false)} />
  return <ConfirmingTopUpFirst onGoOn={() => setGoesOn(true)} />
}

interface TopUpProps {
  amount: number | undefined
  /** One is still on its way, which this phone didn't know. */
  onEarlier: () => void
}

function TopUp({ amount, onEarlier }: TopUpProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const page = usePage()
  const container = useContainer()
  const [{ settings, settingsError }, topUp] = useNotifier(() => new TopUpState(container, amount, onEarlier))
  /** Where the user goes on, should the application end while the bank's page is open. */
  const goOnFrom = (paymentId: string) => {
    const location = `/wallet/top-up?payment=${encodeURIComponent(paymentId)}`
    if (navigator.current.id === page.id) navigator.replaceTop(location)
  }
  const submit = () => void topUp.submit(openResult, goOnFrom)
  const openResult = (paymentId: string) => {
    const location = paymentLocation(paymentId)
    // A message that was tapped meanwhile may have put another page on top.
    if (navigator.current.id === page.id) navigator.replaceTop(location)
    else void navigator.push(location)
  }

  const isOpen = settings?.enabled && settings.methods.length > 0
  const content = () => {
    if (isOpen) return <TopUpForm topUp={topUp} settings={settings} />
    if (settings) return <EmptyState title={copyText('شارژ کیف پول فعلاً در دسترس نیست')} icon={WalletIcon} />
    if (settingsError !== undefined) return <ErrorStateView error={settingsError} />
    return (
      <LoadingSkeleton>
        <TopUpForm topUp={topUp} settings={skeletonTopUpSettings} />
      </LoadingSkeleton>
    )
  }
  return (
    <PageFrame
      title={copyText('شارژ کیف پول')}
      maxWidth={820}
      dragHidesKeyboard
      footer={isOpen && <TopUpFooter topUp={topUp} onSubmit={submit} />}
    >
      {content()}
    </PageFrame>
  )
}
