/*
 * Draws the payouts part of the finance page in one of three ways: an error with a retry, a
 * spinner, or the rules followed by the requests made so far. It watches its own provider, so a
 * failure here takes nothing else off the page. A press on the request button passes the loaded
 * payouts on to `page`, which opens the sheet with exactly these terms.
 */
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PartTitle } from '#features/market/parts/PartTitle.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { tomanText } from '#ui/format/toman-text.ts'
import { CheckIcon, Icon, WarningIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { sellerPayoutsProvider } from './finance-repository.ts'
import { PayoutList } from './PayoutList.tsx'
import type { SellerPayouts } from './seller-finance.ts'
import type { PayoutsSectionProps } from './seller-finance-state.ts'

/** How money is paid out, and what was asked for. It loads by itself: the balances show without it. */
export function PayoutsSection(props: PayoutsSectionProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const { value: payouts, error } = useWatch(sellerPayoutsProvider)
  // An error counts only while there is no value. Where a later reload fails and the earlier value
  // is still there, the rules and the list stay on screen.
  if (!payouts && error !== undefined) {
    return <ErrorStateView compact error={error} onRetry={() => container.invalidate(sellerPayoutsProvider)} />
  }
  // Neither a value nor an error: the first load is still running.
  if (!payouts) {
    return (
      <Row justify="center" padding={{ y: 24 }}>
        <Spinner size={24} />
      </Row>
    )
  }
  // The list doesn't depend on `payoutsEnabled`: requests made earlier can still be followed, and
  // cancelled, under the warning.
  return (
    <>
      <PartTitle title={copyText('برداشت')} />
      {payouts.payoutsEnabled ? (
        <PayoutRulesCard payouts={payouts} onRequest={() => void props.page.requestPayout(payouts)} />
      ) : (
        <CalloutCard tone="warning" message={copyText('برداشت درآمد هنوز فعال نشده است.')} />
      )}
      {payouts.payouts.length > 0 && <PayoutList {...props} payouts={payouts.payouts} />}
    </>
  )
}

function PayoutRulesCard({ payouts, onRequest }: { payouts: SellerPayouts; onRequest: () => void }) {
  const copyText = useCopyText()
  // A null fee is shown as a dash and 0 as free, so the two must not be merged into one falsy
  // check. The account row has a state of its own: without `ibanHint` neither number nor icon is
  // drawn, whatever `ibanVerified` says.
  const { minToman, feeToman, ibanHint, ibanVerified } = payouts
  return (
    <AppCard>
      <LabelValueRow label={copyText('کمترین مبلغ برداشت')}>{tomanText(minToman)}</LabelValueRow>
      <LabelValueRow label={copyText('کارمزد هر برداشت')}>
        {feeToman === null ? '—' : feeToman === 0 ? copyText('رایگان') : tomanText(feeToman)}
      </LabelValueRow>
      <LabelValueRow label={copyText('حساب مقصد')}>
        {ibanHint ? (
          <Row gap={4} justify="end">
            <MonoCopyText text={ibanHint} />
            <Icon
              icon={ibanVerified ? CheckIcon : WarningIcon}
              size={16}
              color={ibanVerified ? 'success' : 'warning'}
              label={ibanVerified ? copyText('تأیید شده') : copyText('در انتظار تأیید')}
            />
          </Row>
        ) : (
          copyText('ثبت نشده')
        )}
      </LabelValueRow>
      <div style={{ marginBlockStart: 12 }}>
        <AppButton data-testid="payout-open" label={copyText('درخواست برداشت')} onPress={onRequest} />
      </div>
    </AppCard>
  )
}
