import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { useIsSignedIn } from '../navigation.ts'
import { accountSummaryProvider } from '../providers.ts'
import { skeletonAccountSummary } from '../sample-account.ts'
import { AccountHeaderCard } from './AccountHeaderCard.tsx'
import { AccountMenu } from './AccountMenu.tsx'
import { GuestAccount } from './GuestAccount.tsx'

export function AccountPage() {
  const copyText = useCopyText()
  const isSignedIn = useIsSignedIn()
  if (isSignedIn) return <CustomerAccount />
  return (
    <PageFrame title={copyText('حساب کاربری')} scrolls={false}>
      <GuestAccount />
    </PageFrame>
  )
}

function CustomerAccount() {
  const copyText = useCopyText()
  const container = useContainer()
  const account = useWatch(accountSummaryProvider)
  const refreshAccountPage = () => container.invalidate(accountSummaryProvider)
  return (
    <PageFrame title={copyText('حساب کاربری')} onRefresh={async () => refreshAccountPage()}>
      <AsyncValueView value={account} sample={skeletonAccountSummary} onRetry={refreshAccountPage}>
        {(summary) => <AccountHeaderCard account={summary} />}
      </AsyncValueView>
      <AccountMenu account={account.value} />
    </PageFrame>
  )
}
