/*
 * Shows the form in which a payout is asked for, and the toast that confirms it. The caller owns
 * the attempt and passes it in, so a sheet that is opened again goes on with the same request. The
 * form only draws: typing and choosing go to `PayoutRequestSheetState`, whose fields, errors and
 * saving flag come back through `useNotifier`. That state ends by handing over the amount of the
 * payout, which brings up the toast and then closes the sheet.
 */
import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { amountInputFormatter } from '#ui/fields/input-formatters.ts'
import { Radio } from '#ui/fields/Radio.tsx'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { tomanText } from '#ui/format/toman-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import { FormErrorBanner } from '../FormErrorBanner.tsx'
import type { PayoutDestination } from './finance-repository.ts'
import type { PayoutAttempt } from './payout-attempt.ts'
import { PayoutRequestSheetState } from './payout-request-sheet-state.ts'
import type { SellerPayouts } from './seller-finance.ts'

/** Asks for a payout. */
export const showPayoutRequestSheet = (container: Container, payouts: SellerPayouts, attempt: PayoutAttempt) =>
  showUserSheet(container, {
    title: copyText('درخواست برداشت'),
    build: (close) => {
      // The amount comes from the state and not from the field, since an earlier payout may have
      // arrived in place of the typed one: after a lost 500,000 and a typed 700,000, the toast may
      // have to say 500,000.
      const finish = (amount: string) => {
        tellOfPayout(amount)
        close()
      }
      return <PayoutRequestSheet payouts={payouts} attempt={attempt} close={finish} />
    },
  })

/**
 * Puts `amount` into the text as it stands, so it has to come with its commas. The finance page
 * calls this too, for a payout that the list tells of while no sheet is open.
 */
export const tellOfPayout = (amount: string) =>
  showToast(copyText('درخواست برداشت {amount} تومان ثبت شد.', { amount }), 'success')

interface PayoutRequestSheetProps {
  payouts: SellerPayouts
  attempt: PayoutAttempt
  close: (amount: string) => void
}

function PayoutRequestSheet({ payouts, attempt, close }: PayoutRequestSheetProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // `close` goes into the state, which decides when the sheet is done: after an answer, or once
  // the list shows the payout.
  const [state, request] = useNotifier(() => new PayoutRequestSheetState(container, attempt, payouts, close))
  const { fields, errors, banner, saving } = state
  // The terms as they stood when the sheet was opened; a later reload of the list doesn't reach
  // this prop.
  const { minToman, feeToman, ibanHint, walletTransferEnabled } = payouts
  // A fee of null or 0 leaves `false` here, which the filter below drops, so the line then holds
  // the minimum alone.
  const limits = [
    `${copyText('کمترین مبلغ')}: ${tomanText(minToman)}`,
    feeToman !== null && feeToman > 0 && `${copyText('کارمزد')}: ${tomanText(feeToman)}`,
  ]
  // The wallet is offered under the same flag by which the state sets a kept choice back to the
  // bank, so the chosen destination is one of the radios drawn.
  const destinations: { key: PayoutDestination; title: string; note: React.ReactNode }[] = [
    { key: 'bank', title: 'حساب بانکی', note: ibanHint && <MonoCopyText type="body-3" text={ibanHint} /> },
    ...(walletTransferEnabled
      ? [{ key: 'wallet' as const, title: 'کیف پول وارنلو', note: copyText('فوری، برای خرید از وارنلو') }]
      : []),
  ]
  return (
    <Column gap={16}>
      <Text color="text-muted">{limits.filter(Boolean).join('، ')}</Text>
      <AppTextField
        data-testid="payout-amount"
        label={copyText('مبلغ (تومان)')}
        hint={formatGroupedInt(minToman)}
        value={fields.amount}
        onChange={(amount) => request.change({ amount })}
        error={errors.get('amount_toman')}
        formatters={[amountInputFormatter]}
        dir="ltr"
        inputMode="numeric"
      />
      <div role="radiogroup" aria-label={copyText('واریز به')}>
        <Text type="label-1">{copyText('واریز به')}</Text>
        {destinations.map(({ key, title, note }) => (
          <Row key={key} as="label" gap={12} padding={{ y: 10 }}>
            <Radio
              name="payout-destination"
              data-testid={`payout-to-${key}`}
              checked={key === fields.destination}
              disabled={saving}
              onChange={() => request.change({ destination: key })}
            />
            <Column gap={2}>
              <Text>{copyText(title)}</Text>
              {note && (
                <Text as="div" type="body-3" color="text-muted">
                  {note}
                </Text>
              )}
            </Column>
          </Row>
        ))}
        <FieldError message={errors.get('destination')} />
      </div>
      <FormErrorBanner message={banner} />
      <AppButton
        data-testid="payout-send"
        label={copyText('ثبت درخواست')}
        haptic
        loading={saving}
        onPress={() => void request.submitPayoutRequest()}
      />
    </Column>
  )
}
