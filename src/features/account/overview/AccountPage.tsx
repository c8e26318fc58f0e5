/*
 * Shows the sign-in invitation to a guest and the account to a customer. The header card and the
 * menu get their data separately: the card goes through the async view with a sample to draw,
 * while the menu falls back to the account as it was last. Pull to refresh and retry both
 * invalidate the same summary provider.
 */
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { LoadingSkeleton } from '#ui/status/LoadingSkeleton.tsx'
import { useArrived } from '#ui/status/use-arrived.ts'
import { useIsSignedIn } from '../navigation.ts'
import { accountSummaryProvider, lastAccountProvider } from '../providers.ts'
import { skeletonAccountSummary } from '../sample-account.ts'
import { AccountHeaderCard } from './AccountHeaderCard.tsx'
import { AccountMenu } from './AccountMenu.tsx'
import { GuestAccount } from './GuestAccount.tsx'

export function AccountPage() {
  const copyText = useCopyText()
  const isSignedIn = useIsSignedIn()
  // The customer's part is a component of its own because hooks cannot be called conditionally:
  // this way its account providers are watched only while someone is signed in.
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
  const last = useWatch(lastAccountProvider)
  const hasArrived = useArrived(account.value !== undefined)
  const refreshAccountPage = () => container.invalidate(accountSummaryProvider)
  // Until the answer counts as arrived, the menu is built from the remembered account, so rows
  // such as the sales row can already be in place. On a first visit both are missing and this is
  // undefined.
  const known = hasArrived ? account.value : last
  // Kept bare when the summary failed and nothing is remembered: the rows that need no account,
  // such as support and sign-out, are then still there to use.
  let menu = <AccountMenu account={known} />
  // What its first rows are only the answer tells: until then nobody should aim at one.
  if (!known && account.error === undefined) menu = <LoadingSkeleton>{menu}</LoadingSkeleton>
  return (
    <PageFrame title={copyText('حساب کاربری')} onRefresh={async () => refreshAccountPage()}>
      <AsyncValueView value={account} sample={last ?? skeletonAccountSummary} onRetry={refreshAccountPage}>
        {(summary) => <AccountHeaderCard account={summary} />}
      </AsyncValueView>
      {menu}
    </PageFrame>
  )
}
