/*
 * Asks for a last confirmation of a plan before it is ordered. The sheet state made from the
 * checkout does the ordering and reports back through busy and error, which decide the callout and
 * the button. There are three situations: no error offers the order, a retryable error offers the
 * same call again under another label, and any other error leaves only closing.
 */
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CardIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import { locationText } from '../server-location.ts'
import { type VpsCheckout, type VpsCheckoutResult, VpsCheckoutSheetState } from './vps-checkout-sheet-state.ts'

interface VpsCheckoutSheetProps {
  checkout: VpsCheckout
  /**
   * Handed to the sheet state as well as called by the close button, so the sheet can be ended
   * from either side.
   */
  finish: (result: VpsCheckoutResult) => void
}

/**
 * After an error that cannot be retried the order button is replaced, not disabled, so submitOrder
 * can no longer be reached from here. Closing then finishes with 'reload', which tells the caller
 * apart from other results. While busy is set, the order button shows itself as loading.
 */
export function VpsCheckoutSheet({ checkout, finish }: VpsCheckoutSheetProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ busy, error }, sheet] = useNotifier(() => new VpsCheckoutSheetState(container, checkout, finish))
  return (
    <Column gap={16}>
      <CheckoutSummary {...checkout} />
      <Text type="body-3">
        {copyText(
          'مبلغ نهایی و روش‌های پرداخت در مرحلهٔ بعد نمایش داده می‌شود. پس از پرداخت، ساخت سرور خودکار آغاز می‌شود.',
        )}
      </Text>
      {error && (
        <CalloutCard
          outlined
          role="alert"
          data-testid="server-order-error"
          tone="danger"
          icon={WarningIcon}
          title={error.title}
          message={error.message}
        />
      )}
      {error && !error.retryable ? (
        <AppButton variant="secondary" label={copyText('بستن')} onPress={() => finish('reload')} />
      ) : (
        <AppButton
          haptic
          data-testid="server-order"
          icon={CardIcon}
          label={error ? copyText('تلاش دوباره') : copyText('ثبت سفارش و پرداخت')}
          loading={busy}
          onPress={() => void sheet.submitOrder()}
        />
      )}
    </Column>
  )
}

/**
 * Takes the checkout's fields as props. Rows for place, period and operating system are left out
 * when there is nothing to write, so a plan with no place, an empty periodLabel and no os shows
 * just its name and price.
 */
function CheckoutSummary({ plan, os }: VpsCheckout) {
  const copyText = useCopyText()
  const place = locationText(plan)
  return (
    <div>
      <LabelValueRow label={copyText('پلن')}>
        <Text weight={600}>{plan.name}</Text>
      </LabelValueRow>
      {place && (
        <LabelValueRow label={copyText('موقعیت')}>
          <Text>{place}</Text>
        </LabelValueRow>
      )}
      {plan.periodLabel !== '' && (
        <LabelValueRow label={copyText('دوره')}>
          <Text>{plan.periodLabel}</Text>
        </LabelValueRow>
      )}
      {os && (
        <LabelValueRow label={copyText('سیستم‌عامل')}>
          <MonoCopyText text={os.label} />
        </LabelValueRow>
      )}
      <Divider space={[8, 8]} />
      <LabelValueRow label={copyText('مبلغ')}>
        <MoneyText money={plan.price} type="heading-4" weight={800} color="readable-accent" />
      </LabelValueRow>
    </div>
  )
}
