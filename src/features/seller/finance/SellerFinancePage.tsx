/*
 * Puts the finance page together from balances, payouts and ledger, under a scaffold that can be
 * refreshed. The finance value decides whether these parts are shown at all, while the payouts
 * section loads by a provider of its own. One `SellerFinanceState` is made here and handed to that
 * section.
 */
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { refreshSellerFinance, sellerFinanceProvider, sellerPayoutsProvider } from './finance-repository.ts'
import { LedgerSection } from './LedgerSection.tsx'
import { PayoutsSection } from './PayoutsSection.tsx'
import type { SellerFinance } from './seller-finance.ts'
import { SellerFinanceState } from './seller-finance-state.ts'

/** What the store has earned, where it lies, and its way to the seller. */
export function SellerFinancePage() {
  const copyText = useCopyText()
  const container = useContainer()
  const finance = useWatch(sellerFinanceProvider)
  // Made above `AsyncValueView`, so it doesn't hang on whether the balances are showing.
  const [state, page] = useNotifier(() => new SellerFinanceState(container))
  // `allSettled` waits for both reloads and doesn't reject, so one that fails neither cuts the
  // other short nor fails the refresh itself.
  const reload = () =>
    Promise.allSettled([container.reload(sellerFinanceProvider), container.reload(sellerPayoutsProvider)])
  return (
    <SellerPageScaffold title={copyText('امور مالی و برداشت')} onRefresh={reload}>
      <AsyncValueView value={finance} onRetry={() => refreshSellerFinance(container)}>
        {({ balances, entries }) => (
          <>
            <BalancesCard balances={balances} />
            <PayoutsSection state={state} page={page} />
            <LedgerSection balances={balances} entries={entries} />
          </>
        )}
      </AsyncValueView>
    </SellerPageScaffold>
  )
}

/**
 * The accent goes to whichever balance comes first, so the order of the list matters. For the
 * others `false` is spread, which adds no prop.
 */
function BalancesCard({ balances }: Pick<SellerFinance, 'balances'>) {
  const copyText = useCopyText()
  return (
    <AppCard data-testid="seller-balances">
      {balances.length === 0 && <Text color="text-muted">{copyText('هنوز موجودی ثبت نشده است.')}</Text>}
      {balances.map(({ key, label, amount }, index) => (
        <LabelValueRow key={key} label={label}>
          <MoneyText money={amount} {...(index === 0 && { color: 'readable-accent' })} />
        </LabelValueRow>
      ))}
    </AppCard>
  )
}
