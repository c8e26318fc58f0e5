import { useEffect } from 'react'
import { walletScopes } from '#core/api/event-bus.ts'
import { analyticsProvider } from '#core/api/providers.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { newTicketLocation } from '#features/support/locations.ts'
import { WalletIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { ConfirmingTopUps } from './ConfirmingTopUps.tsx'
import { walletRepositoryProvider, walletSummaryProvider } from './providers.ts'
import { skeletonWalletSummary, skeletonWalletTransactions } from './sample-wallet.ts'
import { WalletBalanceCard } from './WalletBalanceCard.tsx'
import { WalletTransactionRow } from './WalletTransactionRow.tsx'
import styles from './wallet.module.css'

/** What the user's wallet holds, and every movement of it. */
export function WalletPage() {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const repository = useWatch(walletRepositoryProvider)
  const summary = useWatch(walletSummaryProvider)
  const list = usePagedList((page) => repository.fetchTransactions(page), { reloadOn: walletScopes })
  useEffect(() => container.read(analyticsProvider).track('wallet_opened'), [container])

  const reloadBalance = () => container.invalidate(walletSummaryProvider)
  const topUp = async () => {
    await navigator.push('/wallet/top-up')
    reloadBalance()
    if (list.isOpen) void list.refresh()
  }

  return (
    <PageFrame title={copyText('کیف پول')} scrolls={false}>
      <PagedListView
        list={list}
        header={
          <div className={styles.header}>
            <AsyncValueView
              value={summary}
              sample={skeletonWalletSummary}
              renderError={(error) => (
                <AppCard>
                  <ErrorStateView error={error} onRetry={reloadBalance} compact />
                </AppCard>
              )}
            >
              {(wallet) => (
                <WalletBalanceCard
                  wallet={wallet}
                  onTopUp={() => void topUp()}
                  onContactSupport={() => void navigator.push(newTicketLocation)}
                />
              )}
            </AsyncValueView>
            <ConfirmingTopUps />
          </div>
        }
        renderItem={(transaction, index) => (
          <div className={index === 0 ? `${styles.row} ${styles.first}` : styles.row}>
            <WalletTransactionRow transaction={transaction} />
          </div>
        )}
        gap={0}
        padding={{ y: 12 }}
        placeholders={skeletonWalletTransactions}
        empty={
          <EmptyState
            title={copyText('هنوز تراکنشی ندارید')}
            message={copyText('شارژ، خرید با کیف پول، بازگشت وجه و پاداش دعوت اینجا ثبت می‌شود.')}
            icon={WalletIcon}
          />
        }
      />
    </PageFrame>
  )
}
